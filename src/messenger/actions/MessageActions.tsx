import { useChat, useChosen } from '../conversation/chat';
import { MessagePop } from './MessagePop';
import { askToRemove } from './removal';

/** The menu of the message that the chat's state names as `selected`. */
export function MessageActions() {
  const chat = useChat();
  const message = useChosen('selected');
  if (!message) return null;
  return (
    <MessagePop
      key={message.id}
      message={message}
      me={chat.me}
      // A slow answer must not close the menu of another message.
      onClose={() => chat.state.getState().selected?.id === message.id && chat.select()}
      onReply={chat.deserted ? undefined : () => chat.setReplyTo(message)}
      onForward={() => chat.setForwarding(message)}
      onRemove={() => askToRemove(chat, message)}
    />
  );
}
