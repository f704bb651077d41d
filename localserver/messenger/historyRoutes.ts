import * as v from 'valibot';
import { id, withInput } from '../core/input';
import { asMyself, type Events, pageOf, refuse, type Routes } from '../core/request';
import type { Person, World } from '../core/world';
import { blocked } from '../profile/relations';
import {
  conversationById,
  conversationList,
  conversationsOf,
  groupChat,
  groupsOf,
  isGone,
  messageById,
  messageView,
  privateChat,
} from './conversations';
import { tellOthers } from './messages';
import type { Conversation, Message } from './model';
import { settingsOf, timerSeconds } from './settings';

const lookup = (conversation?: Conversation) => ({
  conversationId: conversation?._id,
  disappearingSeconds: conversation?.disappearingSeconds ?? 0,
});

const undelivered = ({ messages }: Conversation, me: Person) =>
  messages.filter((one) => one.msgByUserId !== me._id && !one.deliveredTo.includes(me._id));

function tellAuthors(world: World, messages: Message[], event: string) {
  for (const author of new Set(messages.map((one) => one.msgByUserId))) {
    const messageIds = messages.filter((one) => one.msgByUserId === author).map((one) => one._id);
    world.tell(author, event, { messageIds });
  }
}

function markDelivered(world: World, me: Person, messages: Message[]) {
  for (const message of messages) message.deliveredTo.push(me._id);
  tellAuthors(world, messages, 'messagesDelivered');
}

const givesReceipts = (world: World, me: Person) => settingsOf(world, me._id).privacy.readReceipts;

/** Somebody without read receipts never says "seen": that the chat is open is all that the server learns. */
function readInSilence(world: World, me: Person, conversation: Conversation) {
  if (!conversation.group && !givesReceipts(world, me)) conversation.read[me._id] = conversation.messages.length;
}

function markRead(world: World, me: Person, conversation: Conversation) {
  conversation.read[me._id] = conversation.messages.length;
  markDelivered(world, me, undelivered(conversation, me));
  if (!conversation.group && !givesReceipts(world, me)) return;
  const news = conversation.messages.filter((one) => one.msgByUserId !== me._id && !one.seenBy.includes(me._id));
  for (const message of news) message.seenBy.push(me._id);
  // In a group a message is seen when all have seen it.
  const seen = news.filter((one) =>
    conversation.members.every((id) => id === one.msgByUserId || one.seenBy.includes(id)),
  );
  tellAuthors(world, seen, 'messagesSeen');
}

/** As far back as receipts are answered. */
const RECEIPTS = 500;

export const routes: Routes = {
  'GET /apis/conversations/:userId': ({ world, me, params }) => {
    if (params.userId !== me._id) refuse(403, 'These conversations belong to somebody else');
    return { messages: conversationList(world, me) };
  },

  'GET /apis/messaging/conversations/with/:partner': ({ world, me, params }) =>
    lookup(privateChat(world, me._id, params.partner)),

  'GET /apis/messaging/groups/:id/conversation': ({ world, me, params }) => lookup(groupChat(world, me, params.id)),

  'POST /apis/messaging/conversations/:id/disappearing': withInput(
    { seconds: timerSeconds },
    ({ world, me, params, input }) => {
      conversationById(world, me, params.id).disappearingSeconds = input.seconds;
    },
  ),

  /** Page 1 is the newest. */
  'GET /apis/messaging/conversations/:id/messages': ({ world, me, params, query }) => {
    const conversation = conversationById(world, me, params.id);
    const { rows, hasMore, page } = pageOf(conversation.messages.toReversed(), query, 30);
    if (page === 1) readInSilence(world, me, conversation);
    const messages = rows.toReversed().map((message) => {
      const isDeleted = world.person(message.msgByUserId)?.hidden === 'deleted';
      return { ...messageView(conversation, message, me._id), ...(isDeleted && { msgByUserId: null }) };
    });
    return { messages, hasMore };
  },

  'POST /apis/messaging/conversations/:id/read': ({ world, me, params }) =>
    markRead(world, me, conversationById(world, me, params.id)),

  ...asMyself(
    {
      'POST /apis/mobile-not-get-message': withInput(
        { partner: id, type: v.picklist(['private', 'group']) },
        ({ world, me, input }) => {
          const chat =
            input.type === 'group' ? groupChat(world, me, input.partner) : privateChat(world, me._id, input.partner);
          if (!chat) return { messages: [] };
          const missed = undelivered(chat, me).filter((message) => !isGone(message, me._id));
          return { messages: missed.map((message) => messageView(chat, message, me._id)) };
        },
      ),
    },
    'me',
  ),

  'GET /apis/messaging/receipts': withInput({ partner: id }, ({ world, me, input: { partner } }) => {
    const own = (privateChat(world, me._id, partner)?.messages ?? []).filter((one) => one.msgByUserId === me._id);
    const idsOf = (field: 'deliveredTo' | 'seenBy') =>
      own.slice(-RECEIPTS).flatMap((one) => (one[field].includes(partner) ? one._id : []));
    return { delivered: idsOf('deliveredTo'), seen: idsOf('seenBy') };
  }),

  'POST /apis/messaging/receipts/delivered': ({ world, me }) => {
    const waiting = conversationsOf(world, me._id).flatMap((conversation) => undelivered(conversation, me));
    markDelivered(world, me, waiting);
  },
};

const relayTyping = (event: string): Events[string] =>
  withInput({ to: id }, ({ world, me, input: { to } }) => {
    const group = groupsOf(world, me._id).find((one) => one.group._id === to);
    if (group) tellOthers(world, group, me._id, event, { from: me._id, groupId: to });
    else if (!blocked(world, me._id, to)) world.tell(to, event, { from: me._id });
  });

export const events: Events = {
  getConversations: ({ world, me, send }) => send('conversations', conversationList(world, me)),

  messageDelivered: withInput({ messageId: id }, ({ world, me, input: { messageId } }) => {
    const { conversation, message } = messageById(world, me, messageId);
    readInSilence(world, me, conversation);
    if (message.msgByUserId === me._id || message.deliveredTo.includes(me._id)) return;
    message.deliveredTo.push(me._id);
    world.tell(message.msgByUserId, 'messageDeliveredUpdate', { messageId });
  }),

  seenMessages: withInput({ partner: id }, ({ world, me, input }) => {
    const conversation = privateChat(world, me._id, input.partner);
    if (conversation) markRead(world, me, conversation);
  }),

  typing: relayTyping('typing'),
  stopTyping: relayTyping('stopTyping'),
};
