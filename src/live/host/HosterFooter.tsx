import { useState } from 'react';
import { ChatInput, type ChatInputProps } from '../room/ChatInput';

export function HosterFooter({ sendMessage }: Pick<ChatInputProps, 'sendMessage'>) {
  const [showEmojis, setShowEmojis] = useState(false);
  return (
    <ChatInput
      placeholder="Say something..."
      showEmojis={showEmojis}
      setShowEmojis={setShowEmojis}
      sendMessage={sendMessage}
    />
  );
}
