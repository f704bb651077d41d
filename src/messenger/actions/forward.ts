import { logFailure } from '#/core/net/errors';
import { toast } from '#/core/tell';
import type { Chat } from '../conversation/chat';
import { checkNumber } from '../people/checkNumber';
import { forwardMessage } from '../sending/send';
import type { ChatMessage } from '../store/message';

/** Somebody with an account, or a number of the address book. */
export type ForwardTarget = { userId: string } | { number: string };

/** The forward bar stays where there was nobody to send it to. */
export async function forwardTo(chat: Chat, message: ChatMessage, target: ForwardTarget, isFocused: () => boolean) {
  const partner = 'userId' in target ? target.userId : (await checkNumber(target.number, isFocused))?._id;
  if (!partner) return;
  try {
    await forwardMessage(message, { me: chat.me, partner, type: 'private' });
  } catch (error) {
    logFailure('Forwarding a message', error);
    return toast({ type: 'error', title: 'Could not forward the message' });
  }
  if (chat.state.getState().forwarding?.id === message.id) chat.setForwarding();
  toast({ type: 'success', title: 'Message forwarded' });
}
