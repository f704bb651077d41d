import { VideoPalette as V } from '#/core/theme/palette';
import { IconButton } from '#/ui/IconButton';
import { ChatInput, type ChatInputProps } from '../room/ChatInput';

interface LiveChatFooterProps extends Pick<ChatInputProps, 'showEmojis' | 'setShowEmojis' | 'sendMessage'> {
  onModalGift: () => void;
  onShare: () => void;
}

const round = { size: 21, disc: 42, fill: V.scrimStrong };

export const LiveChatFooter = ({ onModalGift, onShare, ...input }: LiveChatFooterProps) => (
  <ChatInput {...input} placeholder="Say something…" maxLength={300}>
    <IconButton {...round} icon="gift" label="Send a gift" color={V.accent} onPress={onModalGift} />
    <IconButton {...round} icon="share-social-outline" label="Share this live" color={V.text} onPress={onShare} />
  </ChatInput>
);
