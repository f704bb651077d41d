import type { Socket } from 'socket.io-client';
import * as v from 'valibot';
import { id, maybeText, rowsOf } from '#/core/net/schemas';
import { applyMessageUpdate } from '../store/changes';
import { Reaction } from '../store/message';
import { ServerChatMessage, toMessage } from '../store/serverMessage';
import type { Chat } from './chat';
import { applyReceipts } from './receipts';
import { emitDelivered } from './signals';

const Envelope = v.object({
  messages: v.pipe(
    v.unknown(),
    v.transform((sent): unknown => [sent ?? []].flat()),
    rowsOf(ServerChatMessage),
  ),
  groupId: maybeText,
  conversationId: maybeText,
  type: maybeText,
});

function belongsTo(chat: Chat, { messages, groupId, conversationId, type }: v.InferOutput<typeof Envelope>) {
  if (chat.type === 'private') return type !== 'group' && !groupId && messages[0]?.msgByUserId === chat.partner;
  return groupId === chat.partner || (!!conversationId && conversationId === chat.userinfo?.conversationId);
}

const Typist = v.object({ from: maybeText, groupId: maybeText });
const MessageIds = v.object({ messageIds: rowsOf(id) });

/** How long "Typing..." stays without another word from the other side. */
const TYPING_TIME = 5000;

/** A listener that hears only what can be read. */
const listener =
  <Payload>(schema: v.GenericSchema<unknown, Payload>, take: (payload: Payload) => void) =>
  (payload: unknown) => {
    const read = v.safeParse(schema, payload);
    if (read.success) take(read.output);
  };

/** Each names a message of any chat: one listener serves them all, however many lie open. */
const ofAnyChat = {
  messageEdited: listener(
    v.object({ messageId: id, text: v.string(), editedAt: maybeText }),
    ({ messageId, ...changes }) => applyMessageUpdate(messageId, changes),
  ),
  messageReaction: listener(v.object({ messageId: id, reactions: rowsOf(Reaction) }), ({ messageId, reactions }) =>
    applyMessageUpdate(messageId, { reactions }),
  ),
};

/** Lets the connection's events change this chat, until the returned function is called. */
export function listenToChat(socket: Socket, chat: Chat) {
  const stops: (() => void)[] = [];
  function on<Payload>(event: string, schema: v.GenericSchema<unknown, Payload>, take: (payload: Payload) => void) {
    const hear = listener(schema, take);
    socket.on(event, hear);
    stops.push(() => socket.off(event, hear));
  }

  let typingTimer: ReturnType<typeof setTimeout> | undefined;
  function showTyping(partnerTyping: boolean) {
    clearTimeout(typingTimer);
    if (partnerTyping) typingTimer = setTimeout(showTyping, TYPING_TIME, false);
    chat.state.setState({ partnerTyping });
  }

  on('receiveMessage', Envelope, (envelope) => {
    if (chat.state.getState().newest === 'missed' || !belongsTo(chat, envelope)) return;
    chat.merge(
      envelope.messages.map((sent) => ({ ...toMessage(sent, chat), status: 'delivered' })),
      'server',
    );
    for (const { _id } of envelope.messages) emitDelivered(_id, chat.me);
  });
  on('messageDeliveredUpdate', v.object({ messageId: id }), ({ messageId }) =>
    applyReceipts(chat, 'delivered', [messageId]),
  );
  on('messagesDelivered', MessageIds, ({ messageIds }) => applyReceipts(chat, 'delivered', messageIds));
  on('messagesSeen', MessageIds, ({ messageIds }) => applyReceipts(chat, 'seen', messageIds));
  on('typing', Typist, ({ from, groupId }) => (groupId || from) === chat.partner && showTyping(true));
  on('stopTyping', Typist, ({ from, groupId }) => (groupId || from) === chat.partner && showTyping(false));
  for (const [event, hear] of Object.entries(ofAnyChat)) socket.off(event, hear).on(event, hear);

  return () => {
    for (const stop of stops) stop();
    showTyping(false);
  };
}
