import { controls, fault, record } from '../android/bridge';
import { constants, emitter, nativeModule, recorded } from '../android/modules';

const errors = {
  closed: { code: 'Canceled', message: 'The payment flow has been canceled' },
  declined: { code: 'Failed', message: 'Your card was declined.' },
  'paid unheard': { code: 'Failed', message: 'The connection was lost.' },
};

const paid = new Set();
let outcome = 'paid';
let ready = false;
let returnURL;
let leaveBank;

/**
 * What the user does in the next sheets: "paid", "declined" or "closed"; or "paid offline", where the network is gone right
 * after a payment, and "paid unheard", where it was gone before the answer. "at the bank": its page is open until the app
 * is given the link that leads back. The local server hears nothing of it.
 */
controls.cardSheet = (next) => void (outcome = next);

nativeModule('StripeSdk', {
  ...emitter,
  ...constants({ API_VERSIONS: {} }),
  ...recorded('resetPaymentSheetCustomer'),
  async initialise({ publishableKey }) {
    record('initialiseStripe', publishableKey);
    ready = true;
  },
  async initPaymentSheet(params) {
    if (!ready) fault('The card sheet was asked for before Stripe was set up');
    record('initPaymentSheet', params);
    returnURL = params.returnURL;
    return {};
  },
  async presentPaymentSheet() {
    if (outcome === 'at the bank') await new Promise((done) => (leaveBank = done));
    return { error: errors[outcome] };
  },
  async handleURLCallback(url) {
    if (url === returnURL) leaveBank?.();
    return url === returnURL;
  },
  isPlatformPaySupported: async () => true,
  async confirmPlatformPay(clientSecret, params) {
    if (!ready) fault('Google Pay was asked for before Stripe was set up');
    record('confirmPlatformPay', params.googlePay);
    if (paid.has(clientSecret))
      return { error: { code: 'Failed', message: 'Paid before', stripeErrorCode: 'payment_intent_unexpected_state' } };
    if (outcome.startsWith('paid')) paid.add(clientSecret);
    // Offline the provider's package can't read the intent that was paid, and gives an empty one.
    if (outcome === 'paid offline') return { paymentIntent: {} };
    return errors[outcome] ? { error: errors[outcome] } : { paymentIntent: { status: 'Succeeded' } };
  },
  async retrievePaymentIntent(clientSecret) {
    if (outcome.startsWith('paid ')) fault('Without a network reading an intent ends the app');
    return { paymentIntent: { status: paid.has(clientSecret) ? 'Succeeded' : 'RequiresPaymentMethod' } };
  },
  retrieveSetupIntent: async () => ({
    setupIntent: {
      paymentMethodId: 'pm_phone',
      paymentMethod: { id: 'pm_phone', Card: { brand: 'Visa', last4: '4242' } },
    },
  }),
});
