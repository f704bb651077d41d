import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useStore } from 'zustand';
import type { Chat } from '../room/chat';
import { ChatLine } from '../room/ChatLine';
import type { LiveMessage } from '../room/records';

const keyOf = (line: LiveMessage) => line._id;
const renderLine = ({ item }: { item: LiveMessage }) => <ChatLine line={item} />;

/** The whole chat. It hangs from its newest line, so that a long one costs no more than a short one. */
export function HosterMessage({ chat }: { chat: Chat }) {
  const messages = useStore(chat.lines);
  const list = useRef<FlatList>(null);
  useEffect(() => list.current?.scrollToOffset({ offset: 0 }), [messages]);
  return (
    <FlatList
      ref={list}
      inverted
      data={messages.toReversed()}
      keyExtractor={keyOf}
      renderItem={renderLine}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 0 } });
