import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { IconButton } from '#/ui/IconButton';
import { Loaded } from '#/ui/Loaded';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import { Bubble } from './Bubble';
import { fetchMessages } from './chatApi';
import { MessageField } from './MessageField';
import type { Parties } from './records';

interface ChatSheetProps {
  parties: Parties;
  /** The seller's. */
  name?: string;
  onClose: () => void;
}

/** The conversation with an ad's owner, over the ad. Draw it only while it is open: it starts afresh each time. */
export function ChatSheet({ parties, name, onClose }: ChatSheetProps) {
  const height = useWindowDimensions().height / 2 - AROUND;
  const scroll = useRef<ScrollView>(null);
  const chat = useServerData({
    name: ['adChat', parties],
    load: (signal) => fetchMessages(parties, signal),
    gcTime: 0,
  });
  const toNewest = () => chat.data && scroll.current?.scrollToEnd({ animated: false });
  return (
    <Sheet
      visible
      label="Chat"
      scrolls={false}
      closeOnBackdrop={false}
      onClose={onClose}
      footer={<MessageField inSheet parties={parties} onSent={chat.reload} />}
    >
      <View style={styles.head}>
        <UserText accessibilityRole="header" numberOfLines={1} style={styles.name}>
          {name}
        </UserText>
        <IconButton icon="close" label="Close" color={D.textSecondary} onPress={onClose} />
      </View>
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        onLayout={toNewest}
        onContentSizeChange={toNewest}
        style={[styles.list, chat.status !== 'failed' && { height }]}
        contentContainerStyle={styles.messages}
      >
        <Loaded from={chat}>
          {({ messages }) => messages.map((one) => <Bubble key={one._id} message={one} viewerId={parties.userId} />)}
        </Loaded>
        {chat.data && chat.error ? <ChatFailed onRetry={chat.reload} /> : null}
      </ScrollView>
    </Sheet>
  );
}

/** Where more messages should have come. */
export const ChatFailed = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.failed}>
    <Text style={D.font.meta}>{"Couldn't load this"}</Text>
    <Pressable accessibilityRole="button" onPress={() => onRetry()}>
      <Text style={styles.retry}>Try again</Text>
    </Pressable>
  </View>
);

/** The height of the sheet's head and field together. */
const AROUND = 120;

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: 10,
  },
  name: { ...D.font.title, flex: 1 },
  list: { flexGrow: 0 },
  messages: { flexGrow: 1, paddingVertical: D.space.sm },
  failed: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  retry: { ...D.font.action, color: D.primary, padding: D.space.md },
});
