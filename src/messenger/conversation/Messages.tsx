import { useEffect, useRef } from 'react';
import { ActivityIndicator, FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { useStore } from 'zustand';
import { DodovuPalette as D } from '#/core/theme/palette';
import { scrollDistance } from '#/platform/scrollDistance';
import { usePillShown } from '#/shell/NetworkStatus';
import { EmptyState } from '#/ui/EmptyState';
import { LoadFailed } from '#/ui/LoadFailed';
import { Spinner } from '#/ui/Spinner';
import { MessageBubble } from '../bubble/MessageBubble';
import { useMessengerSettings } from '../settings/useMessengerSettings';
import type { ChatMessage } from '../store/message';
import { useChat, useChatState } from './chat';
import { type History, shownOf } from './history';
import { isGrouped } from './messageList';

function Row({ message, grouped, receipts }: { message: ChatMessage; grouped: boolean; receipts: boolean }) {
  const chat = useChat();
  const isMine = message.msgByUserId === chat.me;
  const id = message.mongoId ?? message.id;
  const receipt = useChatState(({ seen, delivered }) =>
    !isMine || !receipts ? undefined : seen.has(id) ? 'seen' : delivered.has(id) ? 'delivered' : undefined,
  );
  return <MessageBubble item={message} isMine={isMine} grouped={grouped} receipt={receipt} onLongPress={chat.select} />;
}

/** Always of one height: the messages below it must not move. */
function Older({ history }: { history: History }) {
  const older = useStore(history.state, (state) => state.older);
  return (
    <View style={styles.older}>
      {older === 'loading' ? <ActivityIndicator color={D.primary} /> : null}
      {older === 'failed' ? (
        <>
          <Text style={D.font.meta}>{"Couldn't load this"}</Text>
          <Pressable accessibilityRole="button" onPress={history.loadOlder}>
            <Text style={styles.retry}>Try again</Text>
          </Pressable>
        </>
      ) : null}
    </View>
  );
}

/** A new message moves the list only for somebody who is at its end. Browsers see to that by themselves. */
const position = { minIndexForVisible: 0, autoscrollToTopThreshold: scrollDistance(80) };

/**
 * The messages of a chat, the newest at the bottom. The list is inverted: older pages then join it at its far end and
 * move nothing, and the newest message stays in view when the keyboard comes up.
 */
export function Messages({ history }: { history: History }) {
  const held = useChatState((state) => state.messages);
  const sends = useChatState((state) => state.sends);
  const opening = useStore(history.state, (state) => state.opening);
  const error = useStore(history.state, (state) => state.error);
  const since = useStore(history.state, (state) => state.since);
  const { readReceipts } = useMessengerSettings().settings.privacy;
  const pillShown = usePillShown();
  const list = useRef<FlatList<ChatMessage>>(null);
  const messages = shownOf(held, since).reverse();

  useEffect(() => {
    if (sends) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [sends]);

  if (!messages.length) {
    if (opening === 'loading') return <Spinner style={styles.whole} />;
    return (
      <View style={styles.empty}>
        {opening === 'failed' ? (
          <LoadFailed error={error} onRetry={history.open} />
        ) : (
          <EmptyState icon="chatbubbles-outline" title="Start the conversation" />
        )}
      </View>
    );
  }
  return (
    <FlatList
      inverted
      ref={list}
      data={messages}
      keyExtractor={({ id }) => id}
      initialNumToRender={15}
      windowSize={10}
      removeClippedSubviews={false}
      scrollEventThrottle={16}
      renderItem={({ item, index }) => (
        <Row message={item} grouped={isGrouped(item, messages[index + 1])} receipts={readReceipts} />
      )}
      maintainVisibleContentPosition={position}
      onEndReached={() => history.state.getState().older === 'waiting' && history.loadOlder()}
      onEndReachedThreshold={0.5}
      ListFooterComponent={<Older history={history} />}
      style={styles.whole}
      contentContainerStyle={pillShown ? styles.abovePill : styles.content}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  empty: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  content: { paddingTop: D.space.sm },
  // "No internet connection" would cover the message that was just written.
  abovePill: { paddingTop: 56 },
  older: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  retry: { ...D.font.action, color: D.primary, padding: D.space.md },
});
