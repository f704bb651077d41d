/*
 * Lets people read their notifications, mark them as read, choose what they want to be told, and
 * tie a push token to their session. The rows and preferences live in the room state that notify
 * fills; the token lives on the session.
 */
import * as v from 'valibot';
import { id, list, optional, requiredText, secret, withInput } from '../core/input';
import { pageOf, refuse, type Routes } from '../core/request';
import type { World } from '../core/world';
import { DEFAULTS, notifications, preferencesOf, rowOf } from './notifications';
import { seedNotifications } from './seed';

export const seed = seedNotifications;

/**
 * People who are hidden are left out at reading time, so their rows stay stored and come back once
 * they are visible again.
 */
function listOf(world: World, userId: string) {
  return notifications(world).kept.filter((one) => one.recipientId === userId && !world.person(one.actorId)?.hidden);
}

export const routes: Routes = {
  'GET /apis/notification/': ({ world, me, query }) => {
    // Filtering comes before paging, so a page of unread rows is filled up with unread rows.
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

  'POST /apis/notification/read': withInput(
    { ids: optional(list(id, 1000, 'Say which notifications')) },
    ({ world, me, input }) => {
      // Without ids everything of this person is marked, rows of hidden people included; an empty
      // list marks nothing.
      for (const one of notifications(world).kept)
        if (one.recipientId === me._id && (!input.ids || input.ids.includes(one._id))) one.read = true;
      return { message: 'Marked as read' };
    },
  ),

  'GET /apis/notification/preferences': ({ world, me }) => ({ preferences: preferencesOf(world, me._id) }),

  'PUT /apis/notification/preferences': withInput(
    v.message(v.record(v.picklist(Object.keys(DEFAULTS)), v.boolean()), 'There is no such setting'),
    ({ world, me, input }) => {
      // Just the choices made are stored, merged over earlier ones; preferencesOf adds the
      // defaults when reading.
      notifications(world).preferences.set(me._id, { ...notifications(world).preferences.get(me._id), ...input });
      return { preferences: preferencesOf(world, me._id) };
    },
  ),

  'POST /apis/notification/register-token': withInput(
    { userId: id, fcmtoken: requiredText('The push token is missing', 4000) },
    ({ world, me, session, input }) => {
      if (input.userId !== me._id) refuse(403, 'This device belongs to another account');
      // A token belongs to one session at a time. It is taken from every session before this one
      // gets it; the other way round, the new registration would be wiped too.
      for (const one of world.sessions) if (one.fcmtoken === input.fcmtoken) delete one.fcmtoken;
      session.fcmtoken = input.fcmtoken;
      return { message: 'Registered' };
    },
  ),

  'POST /apis/notification/unregister-token': withInput({ userId: id, fcmtoken: secret }, ({ me, session, input }) => {
    if (input.userId !== me._id) refuse(403, 'This device belongs to another account');
    // A late request with an older token leaves the newer one in place.
    if (session.fcmtoken === input.fcmtoken) delete session.fcmtoken;
    return { message: 'Unregistered' };
  }),
};
