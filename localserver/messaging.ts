import { type Events, refuse, type Routes } from './call';
import { minutes } from './codes';
import { wantsPush } from './notifications';
import { push } from './push';
import { newId, partOf, type Person, type World } from './world';

export interface Message {
  _id: string;
  /** Who wrote it. */
  msgByUserId: string;
  /** Whom it is for; nobody in a group. */
  receiver?: string;
  group?: string;
  text: string;
  createdAt: string;
  delivered: boolean;
  seen: boolean;
}

export interface ServerCall {
  _id: string;
  callerId: string;
  calleeId: string;
  channelName: string;
  kind: 'audio' | 'video';
  status: 'ringing' | 'active' | 'declined' | 'missed' | 'ended';
}

const RING_TIME = 45_000;

export const messaging = partOf((world) => ({
  /** The oldest first. */
  messages: seedMessages(world),
  calls: [] as ServerCall[],
}));

function seedMessages({ people }: World): Message[] {
  const [owner, ...others] = people;
  const talks = [
    [
      'Are we still on for Friday at the canal?',
      'Yes! Seven sharp, before it gets hot.',
      'Perfect, I’ll bring the coffee.',
    ],
    ['Did you get the tickets for the book fair?', 'Two of them. You owe me a karak.'],
    ['Happy birthday!! Many happy returns', 'Thank you so much, see you tonight?'],
  ];
  return talks.flatMap((talk, talkIndex) =>
    others[talkIndex]
      ? talk.map((text, index) => {
          const [from, to] = index % 2 ? [owner, others[talkIndex]] : [others[talkIndex], owner];
          const createdAt = new Date(Date.now() - minutes(60 * 26 * (talkIndex + 1) - index * 4)).toISOString();
          return {
            _id: newId(),
            msgByUserId: from._id,
            receiver: to._id,
            text,
            createdAt,
            delivered: true,
            seen: true,
          };
        })
      : [],
  );
}

const faceOf = ({ _id, name, image }: Person) => ({ _id, name, image });

/** Keeps a message and brings it to whom it is for, as a push to the devices on which the app isn't in front. */
export function deliver(world: World, from: Person, to: Person, message: Partial<Message> & { text: string }) {
  const sent: Message = {
    _id: newId(),
    msgByUserId: from._id,
    receiver: to._id,
    createdAt: new Date().toISOString(),
    delivered: false,
    seen: false,
    ...message,
  };
  messaging(world).messages.push(sent);
  world.tell(to._id, 'receiveMessage', {
    messages: sent,
    groupId: sent.group,
    type: sent.group ? 'group' : 'private',
    senderName: from.name,
    senderImage: from.image,
  });
  if (wantsPush(world, to._id, 'message')) {
    push(
      world,
      to._id,
      {
        type: 'message',
        notificationId: `message-${sent._id}`,
        title: from.name,
        body: sent.text,
        actorId: from._id,
        actorName: from.name,
        actorImage: from.image,
        groupId: sent.group,
      },
      (session) => !session.active,
    );
  }
  return sent;
}

/** Rings at somebody, over the open connections and as a push, until it is answered or the ring time is over. */
export function ring(world: World, from: Person, to: Person, kind: ServerCall['kind']) {
  const call: ServerCall = {
    _id: newId(),
    callerId: from._id,
    calleeId: to._id,
    channelName: `call-${newId()}`,
    kind,
    status: 'ringing',
  };
  messaging(world).calls.push(call);
  const { _id: callId, channelName } = call;
  world.tell(to._id, 'incomingCall', { callId, channelName, kind, from: faceOf(from) });
  push(world, to._id, {
    type: 'call_incoming',
    callId,
    channelName,
    kind,
    actorId: from._id,
    actorName: from.name,
    actorImage: from.image,
    sentAt: Date.now(),
    ringTimeoutMs: RING_TIME,
  });
  setTimeout(() => {
    if (call.status === 'ringing') stopRinging(world, call, 'missed');
  }, RING_TIME).unref();
  return call;
}

function stopRinging(world: World, call: ServerCall, status: ServerCall['status']) {
  call.status = status;
  const event = status === 'missed' ? 'callMissed' : 'callEnded';
  for (const userId of [call.callerId, call.calleeId]) world.tell(userId, event, { callId: call._id, status });
  push(world, call.calleeId, { type: 'call_cancel', callId: call._id });
}

export const routes: Routes = {
  'POST /apis/messaging/presence': ({ session, body }) => {
    if (!['active', 'background'].includes(body.state)) refuse(400, 'Say whether the app is in front');
    session.active = body.state === 'active';
  },

  'POST /apis/messaging/receipts/delivered': ({ world, me }) => {
    const waiting = messaging(world).messages.filter((message) => message.receiver === me._id && !message.delivered);
    for (const message of waiting) message.delivered = true;
    for (const author of new Set(waiting.map((message) => message.msgByUserId))) {
      const messageIds = waiting.filter((message) => message.msgByUserId === author).map((message) => message._id);
      world.tell(author, 'messagesDelivered', { messageIds });
    }
  },

  'GET /apis/messaging/calls/active': ({ world, me }) => {
    const call = messaging(world).calls.findLast(
      (one) => [one.callerId, one.calleeId].includes(me._id) && ['ringing', 'active'].includes(one.status),
    );
    const caller = world.person(call?.callerId);
    return call && caller ? { active: true, call: { ...call, caller: faceOf(caller) } } : { active: false };
  },

  'POST /apis/messaging/calls/:id/decline': ({ world, me, params }) => {
    const call = messaging(world).calls.find((one) => one._id === params.id) ?? refuse(404, 'This call is over');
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
        partner: faceOf(partner!),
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
