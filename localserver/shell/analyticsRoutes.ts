import { refuse, type Routes } from '../core/request';
import { analytics, type Consent } from './analytics';

const consentOf = (consents: Map<string, Consent>, userId: string) =>
  consents.get(userId) ?? { optOut: false, noticeSeen: false };

export const routes: Routes = {
  'POST /apis/profile/analytics/session': ({ world, me, body }) => {
    const { sessions, consents } = analytics(world);
    if (!consentOf(consents, me._id).optOut) sessions.push({ userId: me._id, device: body });
  },

  'POST /apis/profile/analytics/events': ({ world, me, body }) => {
    const { events, consents } = analytics(world);
    if (!Array.isArray(body.events) || body.events.length > 50) refuse(400, 'Send a list of at most 50 events');
    if (!consentOf(consents, me._id).optOut)
      events.push(...body.events.map((event: any) => ({ ...event, userId: me._id })));
  },

  'GET /apis/profile/analytics/consent': ({ world, me }) => consentOf(analytics(world).consents, me._id),

  'PATCH /apis/profile/analytics/consent': ({ world, me, body }) => {
    const { consents } = analytics(world);
    const { optOut, noticeSeen } = consentOf(consents, me._id);
    const consent = { optOut: body.optOut ?? optOut, noticeSeen: body.noticeSeen ?? noticeSeen };
    if (Object.values(consent).some((value) => typeof value !== 'boolean')) refuse(400, 'Say yes or no');
    consents.set(me._id, consent);
    return consent;
  },
};
