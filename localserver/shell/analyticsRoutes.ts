/*
 * Records the sessions and events that a person's app reports, unless that person has opted out,
 * and lets them read or change that choice. Both POST handlers ask consentOf first and quietly
 * store nothing after an opt-out.
 */
import * as v from 'valibot';
import { anyObject, list, optional, requiredText, text, withInput } from '../core/input';
import type { Routes } from '../core/request';
import { analytics, type Consent } from './analytics';

/**
 * Somebody without an entry counts as opted in with the notice still unseen. This fallback is not
 * stored; the PATCH route is what writes an entry.
 */
const consentOf = (consents: Map<string, Consent>, userId: string) =>
  consents.get(userId) ?? { optOut: false, noticeSeen: false };

export const routes: Routes = {
  'POST /apis/profile/analytics/session': withInput(anyObject, ({ world, me, input }) => {
    const { sessions, consents } = analytics(world);
    if (!consentOf(consents, me._id).optOut) sessions.push({ userId: me._id, device: input });
  }),

  'POST /apis/profile/analytics/events': withInput(
    {
      events: list(
        v.object({ type: requiredText(), props: optional(anyObject), at: text() }),
        50,
        'Send a list of at most 50 events',
      ),
    },
    ({ world, me, input }) => {
      const { events, consents } = analytics(world);
      // The userId comes after the spread, so the event is booked to the sender.
      if (!consentOf(consents, me._id).optOut)
        events.push(...input.events.map((event) => ({ ...event, userId: me._id })));
    },
  ),

  'GET /apis/profile/analytics/consent': ({ world, me }) => consentOf(analytics(world).consents, me._id),

  'PATCH /apis/profile/analytics/consent': withInput(
    { optOut: optional(v.boolean('Say yes or no')), noticeSeen: optional(v.boolean('Say yes or no')) },
    ({ world, me, input }) => {
      const { consents } = analytics(world);
      const { optOut, noticeSeen } = consentOf(consents, me._id);
      // A field left out keeps its value, and ?? lets an explicit false through.
      const consent = { optOut: input.optOut ?? optOut, noticeSeen: input.noticeSeen ?? noticeSeen };
      consents.set(me._id, consent);
      return consent;
    },
  ),
};
