import * as v from 'valibot';
import { withInput } from '../core/input';
import { type Events, refuse, type Routes, type UserConnection } from '../core/request';
import { userPreview } from '../core/world';
import { calls, stopRinging } from './calls';
import { messaging } from './messages';
import type { Message } from './model';

export const routes: Routes = {
  'POST /apis/messaging/presence': withInput(
    { state: v.picklist(['active', 'background'], 'Say whether the app is in front') },
    ({ world, session, input }) => {
      for (const one of world.connections) if (one.session === session) one.inBackground = input.state === 'background';
    },
  ),

  'POST /apis/messaging/receipts/delivered': ({ world, me }) => {
    const waiting = messaging(world).messages.filter((message) => message.receiver === me._id && !message.delivered);
    for (const message of waiting) message.delivered = true;
    for (const author of new Set(waiting.map((message) => message.msgByUserId))) {
      const messageIds = waiting.filter((message) => message.msgByUserId === author).map((message) => message._id);
      world.tell(author, 'messagesDelivered', { messageIds });
    }
  },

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

  /** Whom one writes with, the latest first. */
  'GET /apis/conversations/:userId': ({ world, me, params }) => {
    if (params.userId !== me._id) refuse(403, 'These conversations belong to somebody else');
    const latest = new Map<string, Message>();
    for (const message of messaging(world).messages) {
      const partner =
        message.msgByUserId === me._id
          ? message.receiver
          : message.receiver === me._id
            ? message.msgByUserId
            : undefined;
      if (partner && !message.group) latest.set(partner, message);
    }
    const rows = [...latest]
      .map(([id, message]) => ({ partner: world.person(id), message }))
      .filter(({ partner }) => partner && !partner.hidden);
    rows.sort((a, b) => b.message.createdAt.localeCompare(a.message.createdAt));
    return {
      messages: rows.map(({ partner, message }) => ({
        _id: partner!._id,
        type: 'private',
        partner: userPreview(partner!),
        lastMsg: message,
        updatedAt: message.createdAt,
        unseenMsg: messaging(world).messages.filter(
          (one) => one.msgByUserId === partner!._id && one.receiver === me._id && !one.seen,
        ).length,
      })),
    };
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
