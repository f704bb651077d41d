import { alert, type AlertButton, toastFailure } from '#/core/tell';
import type { Chat } from '../conversation/chat';
import { loadHistory, lookUpConversation } from '../conversation/conversationApi';
import { arrivalOf, isOnItsWay } from '../sending/queue';
import { type ChatMessage, sameMessage } from '../store/message';
import { deleteMessage, type DeleteScope } from './actionsApi';

/** The outbox gets no server id, and an acknowledgement can be lost. */
async function findOnServer(chat: Chat, clientId: string) {
  const { conversationId } = await lookUpConversation(chat);
  const { messages } = await loadHistory(conversationId, { limit: 100 });
  return messages.find((one) => one.msgByUserId === chat.me && one.clientMessageId === clientId)?._id;
}

async function serverIdOf(chat: Chat, { id, mongoId, status }: ChatMessage) {
  if (mongoId) return mongoId;
  const waits = status === 'pending' || status === 'failed';
  // The clock can stand on a message that has left already.
  const mayBeThere = !waits || isOnItsWay(id);
  const found =
    (await arrivalOf(id)) ??
    (await findOnServer(chat, id).catch((error) => {
      if (mayBeThere) throw error;
    }));
  return found ?? (waits ? undefined : id);
}

async function removeMessage(chat: Chat, asked: ChatMessage, scope: DeleteScope) {
  // It may have been acknowledged while the question stood.
  const message = chat.state.getState().messages.find((one) => sameMessage(one, asked)) ?? asked;
  void chat.remove(message);
  try {
    const serverId = await serverIdOf(chat, message);
    if (serverId) await deleteMessage(serverId, chat.me, scope);
  } catch (error) {
    toastFailure(error, 'It may reappear when you reopen the chat.', {
      title: 'Could not delete the message',
      position: 'bottom',
    });
  }
}

/** Asks for whom a message is to be deleted, and deletes it. */
export function askToRemove(chat: Chat, message: ChatMessage) {
  const own = message.msgByUserId === chat.me;
  const choice = (text: string, scope: DeleteScope): AlertButton => ({
    text,
    style: 'destructive',
    onPress: () => void removeMessage(chat, message, scope),
  });
  alert(
    'Delete message',
    own
      ? 'Remove this message from your device, or from everyone in this chat?'
      : 'This removes the message for you only. The sender keeps their copy.',
    [
      choice('Delete for me', 'me'),
      ...(own ? [choice('Delete for everyone', 'everyone')] : []),
      { text: 'Cancel', style: 'cancel' },
    ],
  );
}
