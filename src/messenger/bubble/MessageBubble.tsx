import { Pressable } from 'react-native';
import { UserText } from '#/ui/UserText';
import type { ChatMessage } from '../store/message';

export interface MessageBubbleProps {
  item: ChatMessage;
  isMine: boolean;
  /** Follows closely on a message of the same author. */
  grouped: boolean;
  /** Of own messages, while read receipts are on. */
  receipt?: 'delivered' | 'seen';
  onLongPress: (item: ChatMessage) => void;
}

export const MessageBubble = ({ item, isMine, grouped, onLongPress }: MessageBubbleProps) => (
  <Pressable
    onLongPress={() => onLongPress(item)}
    style={{ alignSelf: isMine ? 'flex-end' : 'flex-start', marginTop: grouped ? 2 : 8, padding: 8 }}
  >
    <UserText>{item.text}</UserText>
  </Pressable>
);
