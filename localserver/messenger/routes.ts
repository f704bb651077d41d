import * as v from 'valibot';
import { withInput } from '../core/input';
import { type Events, refuse, type Routes, type UserConnection } from '../core/request';
import { userPreview } from '../core/world';
import { calls, stopRinging } from './calls';

export const routes: Routes = {
  'POST /apis/messaging/presence': withInput(
    { state: v.picklist(['active', 'background'], 'Say whether the app is in front') },
    ({ world, session, input }) => {
      for (const one of world.connections) if (one.session === session) one.inBackground = input.state === 'background';
    },
  ),

  'GET /apis/messaging/calls/active': ({ world, me }) => {
    const call = calls(world).findLast(
      (one) => [one.callerId, one.calleeId].includes(me._id) && ['ringing', 'active'].includes(one.status),
    );
    const caller = world.person(call?.callerId);
    return call && caller ? { active: true, call: { ...call, caller: userPreview(caller) } } : { active: false };
  },

  'POST /apis/messaging/calls/:id/decline': ({ world, me, params }) => {
    const call = calls(world).find((one) => one._id === params.id) ?? refuse(404, 'This call is over');
    if (call.calleeId !== me._id) refuse(403, 'This call is for somebody else');
    if (call.status === 'ringing') stopRinging(world, call, 'declined');
  },
};

export const events: Events = {
  getOnlineUsers: ({ world, send }) => send('onlineUsers', world.online()),
};

function tellWhoIsOnline({ world }: UserConnection) {
  const online = world.online();
  for (const { send } of world.connections) send('onlineUsers', online);
}

export const onConnect = tellWhoIsOnline;
export const onDisconnect = tellWhoIsOnline;
