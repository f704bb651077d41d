/*
 * Lets tests and the browser's card sheet act on the provider's intents over HTTP. A test settles
 * an intent by its id, while the sheet knows it by its client secret; both ways end in
 * `presentCard`, which changes the stored intent in place, so later lookups see the new status.
 * How a sheet behaves is kept for each device.
 */
import * as v from 'valibot';
import { requiredText, secret, withInput } from './input';
import { DECLINED_CARD, GOOD_CARD, presentCard, provider } from './payments';
import { type OpenRoutes, refuse } from './request';
import { deviceField, deviceIdOf } from './testControls';
import type { World } from './world';

const intentOf = (world: World, clientSecret: string) =>
  provider(world).intents.find((intent) => intent.clientSecret === clientSecret) ?? refuse(404, 'No such payment');

/**
 * A device that no test has set up has a working sheet that tells the card.
 */
const sheetOf = (world: World, device: string) =>
  provider(world).sheets.get(device) ?? { offered: true, tellsCard: true };

export const openRoutes: OpenRoutes = {
  /** The device has no card sheet (`offered` off), or it saves a card without telling brand and digits (`tellsCard`). */
  'POST /test/card-sheet': withInput(
    { ...deviceField, offered: v.optional(v.boolean(), true), tellsCard: v.optional(v.boolean(), true) },
    (call) => void provider(call.world).sheets.set(deviceIdOf(call), call.input),
  ),

  /** The intents, the newest last. */
  'GET /test/intents': ({ world }) => ({ intents: provider(world).intents }),

  /** Pays or declines an intent without any sheet. */
  'POST /test/intents/:id': withInput({ outcome: v.picklist(['paid', 'declined']) }, ({ world, params, input }) => {
    const intent = provider(world).intents.find(({ id }) => id === params.id) ?? refuse(404, 'No such payment');
    // An intent that has already succeeded stays so, even when the outcome asked for is
    // "declined".
    presentCard(intent, input.outcome === 'paid' ? GOOD_CARD : DECLINED_CARD);
    return { intent };
  }),

  // The browser's card sheet makes these three calls.

  'POST /test/card-sheet/offered': withInput(deviceField, (call) => ({
    offered: sheetOf(call.world, deviceIdOf(call)).offered,
  })),

  'POST /test/card-sheet/open': withInput({ clientSecret: secret }, ({ world, input }) => {
    const { charge, status } = intentOf(world, input.clientSecret);
    if (status === 'succeeded') refuse(409, 'This payment is already complete');
    const format = { minimumFractionDigits: 2 };
    // 123450 minor units in AED read "AED 1,234.50". A setup intent has no charge, so `amount` is
    // left out of the JSON.
    return { amount: charge && `${charge.currency} ${(charge.amountMinor / 100).toLocaleString('en', format)}` };
  }),

  'POST /test/card-sheet/submit': withInput(
    { ...deviceField, clientSecret: secret, number: v.pipe(requiredText(), v.regex(/^\d{15,16}$/)) },
    (call) => {
      const intent = intentOf(call.world, call.input.clientSecret);
      presentCard(intent, call.input.number);
      const { card } = intent;
      // A card is set only on success, so its absence means this number was declined; the intent
      // can be submitted again with another.
      if (!card) return { declined: 'Your card was declined.' };
      return {
        card: sheetOf(call.world, deviceIdOf(call)).tellsCard ? card : { paymentMethodId: card.paymentMethodId },
      };
    },
  ),
};
