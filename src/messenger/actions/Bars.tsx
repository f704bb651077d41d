import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { share } from '#/core/links';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { previewOf } from '../bubble/content';
import { useChat, useChatState, useChosen } from '../conversation/chat';
import type { ChatMessage } from '../store/message';
import { forwardTo } from './forward';
import { ForwardContactModal } from './ForwardContactModal';

/** Above the composer, or in its place where there is nobody to write to. */
export function Bars() {
  const replyTo = useChosen('replyTo');
  const forwarding = useChosen('forwarding');
  return (
    <>
      {replyTo ? <ReplyBar message={replyTo} /> : null}
      {forwarding ? <ForwardBar message={forwarding} /> : null}
    </>
  );
}

/** What the next text answers. */
function ReplyBar({ message }: { message: ChatMessage }) {
  const chat = useChat();
  const chatName = useChatState((state) => state.name);
  // A group's messages don't say what their authors are called.
  const name = message.sender === chat.me ? t('You') : chat.type === 'private' ? chatName : '';
  return (
    <View style={styles.bar}>
      <View style={styles.quote}>
        <UserText numberOfLines={1} style={styles.name}>
          {name || t('Reply')}
        </UserText>
        <UserText numberOfLines={1} style={styles.text}>
          {previewOf(message, 'Media')}
        </UserText>
      </View>
      <IconButton
        icon="close"
        label="Cancel reply"
        size={20}
        disc={44}
        color={D.textSecondary}
        onPress={() => chat.setReplyTo()}
      />
    </View>
  );
}

/** The message that is being forwarded, and the ways to pass it on. */
function ForwardBar({ message }: { message: ChatMessage }) {
  const navigation = useNavigation();
  const chat = useChat();
  const [choosing, setChoosing] = useState(false);
  return (
    <View style={styles.bar}>
      <IconButton
        icon="arrow-redo-outline"
        label="Choose who to forward to"
        size={20}
        disc={36}
        fill={D.primary}
        color={D.onPrimary}
        onPress={() => setChoosing(true)}
        style={styles.forward}
      />
      <View style={styles.preview}>
        <Pressable accessibilityRole="button" onPress={() => setChoosing(true)} style={styles.forwarded}>
          <UserText numberOfLines={1} style={D.font.body}>
            {previewOf(message, 'Media message')}
          </UserText>
        </Pressable>
      </View>
      <IconButton
        icon="share-social"
        label="Share"
        size={20}
        disc={44}
        color={D.textSecondary}
        onPress={() => void share(message.text || t('Shared from chat')).catch(() => undefined)}
      />
      <IconButton
        icon="close"
        label="Cancel forwarding"
        size={20}
        disc={44}
        color={D.textSecondary}
        onPress={() => chat.setForwarding()}
      />
      {choosing ? (
        <ForwardContactModal
          userId={chat.me}
          onSelectContact={(target) => void forwardTo(chat, message, target, navigation.isFocused)}
          onClose={() => setChoosing(false)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: D.space.sm,
    marginTop: 6,
    borderRadius: D.radius.lg,
    overflow: 'hidden',
    backgroundColor: D.raised,
  },
  quote: {
    flex: 1,
    alignItems: 'flex-start',
    gap: 1,
    paddingVertical: 6,
    paddingStart: 10,
    borderStartWidth: 4,
    borderColor: D.primary,
  },
  name: { fontSize: 13, fontWeight: '600', color: D.primary, maxWidth: '100%' },
  text: { ...D.font.meta, maxWidth: '100%' },
  forward: { marginVertical: 6, marginStart: 6, marginEnd: 10 },
  preview: { flex: 1, alignItems: 'flex-start' },
  forwarded: { maxWidth: '100%' },
});
