import { useChat, useChatState } from '../conversation/chat';
import { sameMessage } from '../store/message';
import { MessagePop } from './MessagePop';
import { askToRemove } from './removal';

/** The menu of the message that the chat's state names as `selected`. */
export function MessageActions() {
  const chat = useChat();
  // As it is now: an acknowledgement or an edit can arrive while the menu is open.
  const message = useChatState(
    ({ selected, messages }) => selected && messages.find((one) => sameMessage(one, selected)),
  );
  if (!message) return null;
  return (
    <MessagePop
      key={message.id}
      message={message}
      me={chat.me}
      // A slow answer must not close the menu of another message.
      onClose={() => chat.state.getState().selected?.id === message.id && chat.select()}
      onReply={() => chat.setReplyTo(message)}
      onForward={() => chat.setForwarding(message)}
      onRemove={() => askToRemove(chat, message)}
    />
  );
}
