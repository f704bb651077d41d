import { TurboModuleRegistry } from 'react-native';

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

export interface Payments {
  /** False in a build without the card sheet: the other two must not be called then. */
  hasSheet(): Promise<boolean>;
  /** Pays a payment intent. A declined card and every other failure rejects with the provider's words. */
  pay(request: SheetRequest): Promise<'paid' | 'closed'>;
  /** Completes a setup intent; fails as `pay` does. */
  saveCard(request: SheetRequest): Promise<SavedCard | 'closed'>;
}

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
    const { initPaymentSheet, presentPaymentSheet, PaymentSheetError } = await provider();
    const prepared = await initPaymentSheet({ merchantDisplayName, allowsDelayedPaymentMethods: false, ...intent });
    if (prepared.error) throw new Error(prepared.error.message);
    const { error } = await presentPaymentSheet();
    if (error && error.code !== PaymentSheetError.Canceled) throw new Error(error.message);
    return !error;
  }

  return {
    hasSheet: async () => !!TurboModuleRegistry.get('StripeSdk'),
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
  };
}
