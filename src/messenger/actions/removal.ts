import { alert, type AlertButton, toastFailure } from '#/core/tell';
import type { Chat } from '../conversation/chat';
import { arrivalOf } from '../sending/queue';
import { type ChatMessage, sameMessage } from '../store/message';
import { deleteMessage, type DeleteScope } from './actionsApi';

async function removeMessage(chat: Chat, asked: ChatMessage, scope: DeleteScope) {
  // It may have been acknowledged while the question stood.
  const message = chat.state.getState().messages.find((one) => sameMessage(one, asked)) ?? asked;
  void chat.remove(message);
  // The clock can stand on a message that has left already. What the outbox has posted has no server id yet.
  const waits = message.status === 'pending' || message.status === 'failed';
  const serverId = waits ? await arrivalOf(message.id) : (message.mongoId ?? message.id);
  if (!serverId) return;
  try {
    await deleteMessage(serverId, chat.me, scope);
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
