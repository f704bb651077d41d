import * as v from 'valibot';
import { withInput } from '../core/input';
import { type Events, refuse, type Routes, type UserConnection } from '../core/request';
import { allows } from '../profile/relations';
import { lastSeen, onlineFor, showsPresence, tellWhoIsOnline } from './presence';
import { chatPreview, permits } from './settings';

export const routes: Routes = {
  'POST /apis/messaging/presence': withInput(
    { state: v.picklist(['active', 'background'], 'Say whether the app is in front') },
    ({ world, session, input }) => {
      for (const one of world.connections) if (one.session === session) one.inBackground = input.state === 'background';
    },
  ),

  'GET /apis/messaging/profiles/:id': ({ world, me, params }) => {
    const person = world.person(params.id);
    if (!person || person.hidden) return refuse(404, 'This account does not exist');
    const presenceVisible = showsPresence(world, person._id, me._id);
    const seenAt = lastSeen(world).get(person._id);
    return {
      profile: {
        ...chatPreview(world, person, me._id),
        bio: permits(world, person._id, me._id, 'about') && allows(world, person, me, 'bio') ? person.bio : '',
        presenceVisible,
        ...(presenceVisible && {
          online: world.online().includes(person._id),
          lastSeen: seenAt && new Date(seenAt).toISOString(),
        }),
      },
    };
  },
};

export const events: Events = {
  getOnlineUsers: ({ world, me, send }) => send('onlineUsers', onlineFor(world, me._id)),
};

function noteConnection({ world, me }: UserConnection) {
  lastSeen(world).set(me._id, Date.now());
  tellWhoIsOnline(world);
}

export const onConnect = noteConnection;
export const onDisconnect = noteConnection;
