import * as v from 'valibot';
import { id, integer, optional, text, withInput } from '../core/input';
import { type OpenRoutes, refuse } from '../core/request';
import { personOf } from '../core/testControls';
import { accounts } from './billing';
import { LARGEST_AMOUNT } from './model';
import { partnerOf } from './partners';
import { badgeRequests } from './verificationRoutes';

export const openRoutes: OpenRoutes = {
  /** The server can take card payments for ads, or can't. */
  'POST /test/ads-provider': withInput({ available: v.boolean() }, ({ world, input }) => {
    accounts(world).providerAvailable = input.available;
  }),

  /** The review team decides on somebody's request for the badge. */
  'POST /test/badge-review': withInput(
    { user: id, decision: v.picklist(['approved', 'rejected']), note: optional(text()) },
    ({ world, input }) => {
      const person = personOf(world, input.user);
      const applied = badgeRequests(world).get(person._id);
      if (applied?.status !== 'pending') return refuse(409, 'No request is waiting');
      applied.status = input.decision;
      applied.request.reviewNote = input.note;
      person.verifiedBadge = input.decision === 'approved';
    },
  ),

  /** The review team decides on a partner; `earnMinor` is added to what can be paid out. */
  'POST /test/partner-review': withInput(
    {
      user: id,
      decision: v.picklist(['APPROVED', 'REJECTED', 'SUSPENDED']),
      note: optional(text()),
      earnMinor: v.optional(integer(0, LARGEST_AMOUNT), 0),
    },
    ({ world, input }) => {
      const partner = partnerOf(world, personOf(world, input.user)._id);
      if (partner.status === 'NOT_APPLIED') refuse(409, 'Nobody has applied');
      partner.status = input.decision;
      partner.reviewNote = input.note;
      partner.earnedMinor += input.earnMinor;
    },
  ),
};
