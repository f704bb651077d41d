/*
 * Takes a person through the partner programme: apply, save bank details, ask for payouts and
 * cancel them. The handlers fetch the partner record from partners.ts and change it in place, so
 * nothing has to be saved afterwards. Amounts are not stored but worked out from the payouts on
 * each request. Checks come before writes, so a refused request leaves the record as it was.
 */
import * as v from 'valibot';
import { integer, optional, requiredText, withInput } from '../core/input';
import { asMyself, refuse, type Routes } from '../core/request';
import { newId, type Person, type World } from '../core/world';
import { posts } from '../feed/posts';
import { CURRENCY, LARGEST_AMOUNT } from './model';
import { amountsOf, partnerOf, RULES } from './partners';

/**
 * Counts videos that anybody may see. The count is given even to a private account, which is not
 * eligible however many it has.
 */
function eligibilityOf(world: World, me: Person) {
  const videos = posts(world).all.filter(
    ({ author, kind, draft, audience, group, media }) =>
      author === me._id &&
      kind !== 'Story' &&
      !draft &&
      !audience &&
      !group &&
      media.some(({ type }) => type === 'video'),
  );
  return { publicVideoCount: videos.length, eligible: videos.length > 0 && me.privacy !== 'private' };
}

/**
 * Hands back the stored record itself, so callers may write to it. Pending, rejected and suspended
 * partners are refused alike.
 */
function approved(world: World, me: Person) {
  const partner = partnerOf(world, me._id);
  return partner.status === 'APPROVED' ? partner : refuse(403, 'Only approved partners can do this');
}

/** An IBAN carries its own check: with its first four signs moved to the end, it leaves 1 when divided by 97. */
const isIban = (iban: string) =>
  /^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(iban) &&
  BigInt([...(iban.slice(4) + iban.slice(0, 4))].map((sign) => parseInt(sign, 36)).join('')) % 97n === 1n;

/**
 * The terms version must be the one in RULES, so raising it there turns away forms that were
 * opened under the old terms.
 */
const application = {
  legalName: v.pipe(requiredText('Enter your legal name', 120), v.minLength(3, 'Enter your legal name')),
  country: v.pipe(requiredText('Enter your country', 80), v.minLength(2, 'Enter your country')),
  adultConfirmed: v.literal(true, 'Partners have to be 18 or older'),
  rightsConfirmed: v.literal(true, 'Please accept the programme terms'),
  termsVersion: v.literal(RULES.termsVersion, 'The terms have changed. Please read them again.'),
};

/**
 * Both parts may be left out, so that one can be changed without sending the other.
 */
const settings = {
  adsEnabled: optional(v.boolean()),
  destination: optional(
    v.object({
      accountName: requiredText('Enter the account holder’s name', 120),
      iban: requiredText('Enter your IBAN', 50),
    }),
  ),
};

export const routes: Routes = asMyself({
  'GET /apis/creator-partners/me': ({ world, me }) => {
    const partner = partnerOf(world, me._id);
    return {
      partner: { ...partner, ...amountsOf(partner), currency: CURRENCY },
      rules: RULES,
      eligibility: eligibilityOf(world, me),
    };
  },

  'POST /apis/creator-partners/apply': withInput(application, ({ world, me }) => {
    const partner = partnerOf(world, me._id);
    // Only a newcomer or somebody who was rejected may apply; a suspended partner can't get back
    // to pending this way.
    if (!['NOT_APPLIED', 'REJECTED'].includes(partner.status)) refuse(409, 'You have applied already');
    if (!eligibilityOf(world, me).eligible) refuse(403, 'You need a public account with a public video or reel');
    // Clears the note of an earlier rejection, which would otherwise stay beside the new
    // application.
    Object.assign(partner, { status: 'PENDING', reviewNote: undefined });
    return { success: true };
  }),

  'PATCH /apis/creator-partners/settings': withInput(settings, ({ world, me, input: { adsEnabled, destination } }) => {
    const partner = approved(world, me);
    if (destination) {
      // People type IBANs in groups and small letters, while the check takes only capitals and
      // digits: "ae07 0331" becomes "AE070331". It is also stored in this form.
      const iban = destination.iban.replace(/\s/g, '').toUpperCase();
      if (!isIban(iban)) refuse(400, 'That IBAN is not valid');
      partner.destination = { ...destination, iban };
    }
    // With ?? a false still switches ads off; only a missing value keeps the old setting.
    partner.adsEnabled = adsEnabled ?? partner.adsEnabled;
    return { success: true };
  }),

  'POST /apis/creator-partners/payouts': withInput(
    {
      amountMinor: v.pipe(
        integer(RULES.minimumPayoutMinor, Infinity, 'The smallest payout is AED 100.00'),
        v.maxValue(LARGEST_AMOUNT, 'That is more than your available earnings'),
      ),
      requestKey: requiredText(),
    },
    ({ world, me, input }) => {
      const partner = approved(world, me);
      // The key makes a repeated request harmless: the same key and amount return the first
      // payout. This has to come before the check of the earnings, which the first request has
      // already lowered. Of 83,375, a payout of 80,000 leaves 3375, and its own repeat would be
      // refused.
      const known = partner.payouts.find(({ requestKey }) => requestKey === input.requestKey);
      if (known && known.amountMinor !== input.amountMinor)
        refuse(409, 'This payout was requested with another amount');
      if (known) return { payout: known };
      if (!partner.destination) refuse(400, 'Save your bank details first');
      if (input.amountMinor > amountsOf(partner).availableMinor)
        refuse(400, 'That is more than your available earnings');
      // As a requested payout it counts as held from now on, so the next request sees less
      // available. It goes to the front because the list is kept newest first.
      partner.payouts.unshift({ _id: newId(), ...input, status: 'REQUESTED', createdAt: new Date().toISOString() });
      return { payout: partner.payouts[0] };
    },
  ),

  'POST /apis/creator-partners/payouts/:id/cancel': ({ world, me, params }) => {
    const payout =
      partnerOf(world, me._id).payouts.find(({ _id }) => _id === params.id) ??
      refuse(404, 'This payout does not exist');
    // Cancelling twice is fine and changes nothing more. Once cancelled, the amount is neither
    // held nor paid, and so is available again.
    if (!['REQUESTED', 'CANCELLED'].includes(payout.status)) refuse(409, 'This payout can no longer be cancelled');
    payout.status = 'CANCELLED';
    return { payout };
  },
});
