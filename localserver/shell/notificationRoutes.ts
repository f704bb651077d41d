import { pageOf, refuse, type Routes } from '../core/request';
import type { World } from '../core/world';
import { DEFAULTS, notifications, preferencesOf, rowOf } from './notifications';
import { seedNotifications } from './seed';

export const seed = seedNotifications;

function listOf(world: World, userId: string) {
  return notifications(world).kept.filter((one) => one.recipientId === userId && !world.person(one.actorId)?.hidden);
}

export const routes: Routes = {
  'GET /apis/notification/': ({ world, me, query }) => {
    const { rows, ...page } = pageOf(
      listOf(world, me._id).filter((one) => !(query.unread === 'true' && one.read)),
      query,
      30,
    );
    return { notifications: rows.map((one) => rowOf(world, one)), ...page };
  },

  'GET /apis/notification/unread-count': ({ world, me }) => ({
    unread: listOf(world, me._id).filter((one) => !one.read).length,
  }),

  'POST /apis/notification/read': ({ world, me, body }) => {
    if (body.ids !== undefined && !Array.isArray(body.ids)) refuse(400, 'Say which notifications');
    for (const one of notifications(world).kept)
      if (one.recipientId === me._id && (!body.ids || body.ids.includes(one._id))) one.read = true;
    return { message: 'Marked as read' };
  },

  'GET /apis/notification/preferences': ({ world, me }) => ({ preferences: preferencesOf(world, me._id) }),

  'PUT /apis/notification/preferences': ({ world, me, body }) => {
    const known = Object.entries(body).every(([key, value]) => key in DEFAULTS && typeof value === 'boolean');
    if (!known) refuse(400, 'There is no such setting');
    notifications(world).preferences.set(me._id, { ...notifications(world).preferences.get(me._id), ...body });
    return { preferences: preferencesOf(world, me._id) };
  },

  'POST /apis/notification/register-token': ({ world, me, session, body }) => {
    if (body.userId !== me._id) refuse(403, 'This device belongs to another account');
    if (typeof body.fcmtoken !== 'string' || !body.fcmtoken) refuse(400, 'The push token is missing');
    for (const one of world.sessions) if (one.fcmtoken === body.fcmtoken) delete one.fcmtoken;
    session.fcmtoken = body.fcmtoken;
    return { message: 'Registered' };
  },

  'POST /apis/notification/unregister-token': ({ me, session, body }) => {
    if (body.userId !== me._id) refuse(403, 'This device belongs to another account');
    if (session.fcmtoken === body.fcmtoken) delete session.fcmtoken;
    return { message: 'Unregistered' };
  },
};
