// The payment provider's side. Rooms make intents and look them up; only the card sheet, or a test, completes one.
import { newId, roomState, type World } from './world';

export interface Card {
  paymentMethodId: string;
  brand: string;
  last4: string;
}

export interface Intent {
  id: string;
  clientSecret: string;
  userId: string;
  /** A setup intent has none: it only saves a card. */
  charge?: { amountMinor: number; currency: string };
  /** A declined one can still be completed with another card. */
  status: 'open' | 'declined' | 'succeeded';
  /** What it succeeded with. */
  card?: Card;
  /** Called by the provider once it is paid, whether or not the app ever says so. */
  onPaid?: () => void;
}

export const GOOD_CARD = '4242424242424242';
export const DECLINED_CARD = '4000000000000002';

export const provider = roomState(() => ({
  intents: [] as Intent[],
  /** What a test has said of a device's card sheet. */
  sheets: new Map<string, { offered: boolean; tellsCard: boolean }>(),
}));

/** A payment intent; without `charge`, a setup intent. The app gets its `clientSecret`. */
export function createIntent(world: World, userId: string, charge?: Intent['charge']) {
  const id = `${charge ? 'pi' : 'seti'}_${newId()}`;
  const intent: Intent = { id, clientSecret: `${id}_secret_${newId()}`, userId, charge, status: 'open' };
  provider(world).intents.push(intent);
  return intent;
}

/** Nobody finds another's. */
export const findIntent = (world: World, userId: string, id: string) =>
  provider(world).intents.find((intent) => intent.userId === userId && intent.id === id);

/** A card that this person has saved by a setup intent. */
export const findSavedCard = (world: World, userId: string, paymentMethodId: string) =>
  provider(world).intents.find(
    (intent) => intent.userId === userId && !intent.charge && intent.card?.paymentMethodId === paymentMethodId,
  )?.card;

const brands: Record<string, string> = { 2: 'MasterCard', 3: 'AmericanExpress', 4: 'Visa', 5: 'MasterCard' };

/** Pays the intent or saves the card, once. Of the number only the last digits are kept. */
export function presentCard(intent: Intent, number = GOOD_CARD) {
  if (intent.status === 'succeeded') return;
  intent.status = number === DECLINED_CARD ? 'declined' : 'succeeded';
  if (intent.status === 'declined') return;
  intent.card = { paymentMethodId: `pm_${newId()}`, brand: brands[number[0]] ?? 'Unknown', last4: number.slice(-4) };
  intent.onPaid?.();
}
