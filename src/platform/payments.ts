import { Linking, Platform, TurboModuleRegistry } from 'react-native';

export interface SheetRequest {
  /** Who is paid, as the sheet names them. */
  merchant: string;
  /** Of the intent that the server has made. */
  clientSecret: string;
}

/** The provider doesn't always tell all of it. */
export interface SavedCard {
  paymentMethodId?: string;
  brand?: string;
  last4?: string;
}

export interface GooglePayRequest extends SheetRequest {
  /** Google's test environment, in which nothing is charged. */
  testEnv: boolean;
  /** The merchant's, like "US". */
  country: string;
  /** The intent's, in capitals. */
  currency: string;
}

export interface Payments {
  /** False in a build without the card sheet: the other two must not be called then. */
  hasSheet(): Promise<boolean>;
  /** Pays a payment intent. A declined card and every other failure rejects with the provider's words. */
  pay(request: SheetRequest): Promise<'paid' | 'closed'>;
  /** Completes a setup intent; fails as `pay` does. */
  saveCard(request: SheetRequest): Promise<SavedCard | 'closed'>;
  hasGooglePay(testEnv: boolean): Promise<boolean>;
  /**
   * Gives the intent's status ("Succeeded" when it is paid, be it by an earlier attempt), or the provider's words:
   * cancelling is an error to it.
   */
  googlePay(request: GooglePayRequest): Promise<{ status?: string; error?: string }>;
  /** For the end of a session: until then the sheet shows the user's own cards. */
  forgetUser(): Promise<void>;
}

/** Where a bank's web page leads back to. */
const returnURL = 'plendi://stripe';

const hasSheet = async () => !!TurboModuleRegistry.get('StripeSdk');

/** Screens take `core/payments`, which has the key. Nothing is loaded or set up before the first sheet. */
export function paymentsWith(publishableKey: string): Payments {
  let ready = false;

  async function provider() {
    const stripe = await import('@stripe/stripe-react-native');
    if (!ready) await stripe.initStripe({ publishableKey });
    ready = true;
    return stripe;
  }

  /** False when the user has closed it. */
  async function completeSheet(
    merchantDisplayName: string,
    intent: { paymentIntentClientSecret: string } | { setupIntentClientSecret: string },
  ) {
    const { initPaymentSheet, presentPaymentSheet, handleURLCallback, PaymentSheetError } = await provider();
    const sheet = { merchantDisplayName, allowsDelayedPaymentMethods: false, returnURL, ...intent };
    const prepared = await initPaymentSheet(sheet);
    if (prepared.error) throw new Error(prepared.error.message);
    // An iPhone gives the app every link: without this one the bank's page stays open over the sheet.
    const back = Linking.addEventListener('url', ({ url }) => void handleURLCallback(url));
    const { error } = await presentPaymentSheet().finally(() => back.remove());
    if (error && error.code !== PaymentSheetError.Canceled) throw new Error(error.message);
    return !error;
  }

  return {
    hasSheet,
    pay: async ({ merchant, clientSecret }) =>
      (await completeSheet(merchant, { paymentIntentClientSecret: clientSecret })) ? 'paid' : 'closed',
    async saveCard({ merchant, clientSecret }) {
      if (!(await completeSheet(merchant, { setupIntentClientSecret: clientSecret }))) return 'closed';
      const { setupIntent, error } = await (await provider()).retrieveSetupIntent(clientSecret);
      if (error) throw new Error(error.message);
      const method = setupIntent.paymentMethod;
      return {
        paymentMethodId: method?.id ?? setupIntent.paymentMethodId ?? undefined,
        brand: method?.Card?.brand ?? undefined,
        last4: method?.Card?.last4 ?? undefined,
      };
    },
    // On iOS the provider would answer for Apple Pay.
    hasGooglePay: async (testEnv) =>
      Platform.OS === 'android' && (await provider()).isPlatformPaySupported({ googlePay: { testEnv } }),
    async googlePay({ clientSecret, testEnv, merchant, country, currency }) {
      if (Platform.OS !== 'android') return { error: 'Google Pay is not supported on this device' };
      const { confirmPlatformPayPayment, PlatformPay, retrievePaymentIntent } = await provider();
      const { paymentIntent, error } = await confirmPlatformPayPayment(clientSecret, {
        googlePay: {
          testEnv,
          merchantName: merchant,
          merchantCountryCode: country,
          currencyCode: currency,
          billingAddressConfig: {
            isRequired: true,
            format: PlatformPay.BillingAddressFormat.Full,
            isPhoneNumberRequired: true,
          },
        },
      });
      // An earlier attempt has paid it, or the server has called it off.
      if (error?.stripeErrorCode === 'payment_intent_unexpected_state')
        return { status: (await retrievePaymentIntent(clientSecret)).paymentIntent?.status };
      if (error) return { error: error.message };
      // It is paid. The provider then reads the intent once more, and without a network gives an empty one.
      return { status: paymentIntent?.status ?? 'Succeeded' };
    },
    async forgetUser() {
      if (await hasSheet()) await (await import('@stripe/stripe-react-native')).resetPaymentSheetCustomer();
    },
  };
}
