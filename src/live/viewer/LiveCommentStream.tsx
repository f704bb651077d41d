import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useStore } from 'zustand';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { Chat } from '../room/chat';
import { ChatLine } from '../room/ChatLine';

const SHOWN = 12;

export function LiveCommentStream({ chat, maxHeight }: { chat: Chat; maxHeight: number }) {
  const messages = useStore(chat.lines);
  const scroll = useRef<ScrollView>(null);
  useEffect(() => {
    // By then the new line has been laid out.
    const timer = setTimeout(() => scroll.current?.scrollToEnd(), 60);
    return () => clearTimeout(timer);
  }, [messages, maxHeight]);
  return (
    <ScrollView
      ref={scroll}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // In a busy room the pause never comes.
      onContentSizeChange={() => scroll.current?.scrollToEnd()}
      style={[styles.box, { maxHeight }]}
    >
      {messages.slice(-SHOWN).map((line) => (
        <ChatLine key={line._id} line={line} name={t('Guest')} short />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ box: { flex: 1, marginHorizontal: V.space.md } });
