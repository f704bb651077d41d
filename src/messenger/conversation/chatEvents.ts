import type { Socket } from 'socket.io-client';
import * as v from 'valibot';
import { id, maybeText, rowsOf } from '#/core/net/schemas';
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

/** Lets the connection's events change this chat, until the returned function is called. */
export function listenToChat(socket: Socket, chat: Chat) {
  const stops: (() => void)[] = [];
  function on<Payload>(event: string, schema: v.GenericSchema<unknown, Payload>, take: (payload: Payload) => void) {
    const listener = (payload: unknown) => {
      const read = v.safeParse(schema, payload);
      if (read.success) take(read.output);
    };
    socket.on(event, listener);
    stops.push(() => socket.off(event, listener));
  }

  let typingTimer: ReturnType<typeof setTimeout> | undefined;
  function showTyping(partnerTyping: boolean) {
    clearTimeout(typingTimer);
    if (partnerTyping) typingTimer = setTimeout(showTyping, TYPING_TIME, false);
    chat.state.setState({ partnerTyping });
  }

  on('receiveMessage', Envelope, (envelope) => {
    if (!belongsTo(chat, envelope)) return;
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
  on('messageEdited', v.object({ messageId: id, text: v.string(), editedAt: maybeText }), ({ messageId, ...changes }) =>
    chat.update(messageId, changes),
  );
  on('messageReaction', v.object({ messageId: id, reactions: rowsOf(Reaction) }), ({ messageId, reactions }) =>
    chat.update(messageId, { reactions }),
  );

  return () => {
    for (const stop of stops) stop();
    showTyping(false);
  };
}
