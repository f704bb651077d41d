import { useState } from 'react';
import { GOOGLE_PAY_TEST_ENV } from '#/core/config';
import type { RouteName, ScreenProps } from '#/core/navigation/route';
import { CHECK_CONNECTION, logFailure, ownWords, serverMessage } from '#/core/net/errors';
import { HttpError } from '#/core/net/http';
import { payments } from '#/core/payments';
import { onUserChange } from '#/core/session/storedUser';
import { alert, toast } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import type { Vertical } from '../records';
import { costOf } from './amounts';
import { assignPackage, fetchPackages, fetchPaymentIntentClientSecret, reportPayment } from './paymentApi';
import type { AdPackage } from './records';

export type PaymentProps = ScreenProps<'PaymentScreenProperty' | 'PaymentScreenMotors' | 'PaymentScreenClassified'>;

/** Whose home the confirmation leads to. General goods and furniture share their route: it is the one open below. */
function verticalOf({ route, navigation }: PaymentProps): Vertical | undefined {
  if (route.name === 'PaymentScreenProperty') return undefined;
  if (route.name === 'PaymentScreenMotors') return 'Motors';
  const home = navigation
    .getState()
    .routes.findLast(({ name }) => name === 'FilterClassified' || name === 'FilterFurniture');
  return home?.name === 'FilterFurniture' ? 'Furniture and Garden' : 'classified';
}

const STEPS = ['CreateAds', 'CreateAdsdetails', 'MotorsAds', 'MotorsAdsdetails'];

/**
 * The confirmation takes the place of the payment and of the steps before it: back must lead neither to paying again nor
 * to a form in which the next ad would be saved over this one.
 */
function showPosted({ route, navigation }: PaymentProps, confirmation: { name: RouteName; params?: object }) {
  const state = navigation.getState();
  const routes = state.routes
    .filter(({ name }) => !STEPS.includes(name))
    .map((open) => (open.key === route.key ? confirmation : open));
  // Under a new key the browser's Back would no longer know the stack.
  navigation.reset({ ...state, index: routes.length - 1, routes } as never);
}

/**
 * The client secrets of the intents that may have been paid, by ad and package. One is tried again with the same intent,
 * which takes the money only once: a payment also fails here when it has gone through and its answer was lost.
 */
const undecided = new Map<string, string>();
onUserChange(() => undecided.clear());

const wordsOf = (error: unknown) =>
  (!(error instanceof HttpError) && ownWords(error)) || serverMessage(error, 'Something went wrong', CHECK_CONNECTION);

export function usePayment(screen: PaymentProps) {
  const { id, userid } = screen.route.params;
  const packages = useServerData({ name: ['adPackages'], load: fetchPackages, gcTime: 0 });
  const [chosen, choose] = useState<AdPackage>();
  /** What is paid is what the server was told, whatever was pressed while it answered. */
  const [sheet, setSheet] = useState<{ shows: 'methods' | 'googlepay'; assigned: AdPackage }>();
  const [method, setMethod] = useState<'googlepay'>();

  const processPayment = useAction(
    async () => {
      if (!chosen) return alert('Please select a package');
      if (!userid) return alert('User id not found ');
      if (costOf(chosen).total === 0) {
        const item = verticalOf(screen);
        return showPosted(screen, { name: 'ConfirmAds', params: item && { item } });
      }
      await assignPackage(id, userid, chosen);
      setSheet({ shows: 'methods', assigned: chosen });
    },
    (error) => logFailure('Assigning the package', error),
  );

  function openGooglePay() {
    setMethod('googlepay');
    setSheet((now) => now && { ...now, shows: 'googlepay' });
    void payments
      .hasGooglePay(GOOGLE_PAY_TEST_ENV)
      .catch(() => false)
      .then((supported) => supported || alert('Google Pay is not supported on this device'));
  }

  const pay = useAction(
    async (assigned: AdPackage) => {
      const key = JSON.stringify([id, assigned]);
      const clientSecret = undecided.get(key) ?? (await fetchPaymentIntentClientSecret(assigned));
      undecided.set(key, clientSecret);
      const { status, error } = await payments.googlePay({
        clientSecret,
        testEnv: GOOGLE_PAY_TEST_ENV,
        merchant: 'My Merchant Name',
        country: 'US',
        currency: costOf(assigned).currency,
      });
      if (!status) return toast({ type: 'error', title: 'Payment failed', detail: error || 'Something went wrong' });
      if (['Succeeded', 'Canceled'].includes(status)) undecided.delete(key);
      if (status !== 'Succeeded')
        return toast({ type: 'error', title: 'Payment not completed', detail: `Status: ${status}` });
      await reportPayment(id, assigned).catch((failure) => logFailure('Failed to save transaction:', failure));
      setSheet(undefined);
      showPosted(screen, { name: 'SuccessScreen', params: { id } });
      toast({ type: 'success', title: 'Success', detail: 'Payment completed successfully' });
    },
    (error) => alert('Error', wordsOf(error)),
  );

  return {
    packages,
    chosen,
    choose,
    processPayment,
    sheet,
    method,
    openGooglePay,
    pay,
    // Money that is on its way can't be called back.
    closeSheet: () => pay.busy || setSheet(undefined),
  };
}
export type Payment = ReturnType<typeof usePayment>;
