import { useEffect, useState } from 'react';
import { type ChatMessage, hasId } from '../store/message';
import { singleReplydata } from '../store/storedMessages';
import { useChat, useChatState } from './chat';

/** The message that a reply names, from the list or else from the store; none when this phone doesn't have it. */
export function useQuoted(replyTo: string) {
  const chat = useChat();
  const listed = useChatState(({ messages }) => messages.findLast((message) => hasId(message, replyTo)));
  const [stored, setStored] = useState<ChatMessage>();
  const isListed = !!listed;

  useEffect(() => {
    if (isListed) return;
    let current = true;
    singleReplydata(chat, replyTo).then(
      (row) => current && setStored(row),
      () => undefined,
    );
    return () => {
      current = false;
      setStored(undefined);
    };
  }, [chat, replyTo, isListed]);

  return listed ?? stored;
}
