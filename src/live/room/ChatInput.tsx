/*
 * Lets somebody write a chat message, add emojis from a row and send it by button or keyboard. The
 * text lives here, while the caller owns whether the emoji row is open and decides whether a
 * message is taken. The text is cleared only once `sendMessage` has returned true.
 */
import { type PropsWithChildren, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from '#/ui/IconButton';

/**
 * Each is two UTF-16 units long, the heart because of its variation selector. They also serve as
 * keys, so none may appear twice.
 */
const commonEmojis = ['❤\uFE0F', '🔥', '👏', '😮', '😍', '🙌', '😂', '💯'];

/** `children` are further buttons, after the field. */
export interface ChatInputProps extends PropsWithChildren {
  /**
   * Given untranslated: it is looked up with `t` for the label below.
   */
  placeholder: string;
  /**
   * Counted in UTF-16 units, as `length` does. Left out, there is no limit.
   */
  maxLength?: number;
  showEmojis: boolean;
  setShowEmojis: (show: boolean) => void;
  /** False when there is nowhere to send it: the text stays. */
  sendMessage: (text: string) => boolean;
}

/** The foot of a room, for host and viewers alike. */
export function ChatInput({
  placeholder,
  maxLength,
  showEmojis,
  setShowEmojis,
  sendMessage,
  children,
}: ChatInputProps) {
  const [text, setText] = useState('');
  // Shared by the button and the keyboard's send key. The button is disabled for blank text but
  // the key isn't, so the check has to be here.
  const send = () => {
    // Trimming is just for the test: " hi " is passed on with its spaces.
    if (text.trim() && sendMessage(text)) setText('');
  };
  // The field's own limit holds for typing, not for text set from code. With a limit of 10, an
  // emoji fits after 8 units but not after 9, where it is left out whole instead of being cut in
  // half. Working from `now` lets quick taps build on each other.
  const append = (emoji: string) =>
    setText((now) => (maxLength && now.length + emoji.length > maxLength ? now : now + emoji));
  // Taps on the emojis must count as handled, or the first one would just close the keyboard. For
  // the same reason `submit` keeps the field focused after sending, so the next message can follow
  // at once.
  return (
    <View style={styles.foot}>
      {showEmojis ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.emojis}
          contentContainerStyle={styles.emojiRow}
        >
          {commonEmojis.map((emoji) => (
            <Pressable key={emoji} accessibilityRole="button" hitSlop={6} onPress={() => append(emoji)}>
              <Text style={styles.emoji}>{emoji}</Text>
            </Pressable>
          ))}
        </ScrollView>
      ) : null}
      <View style={styles.row}>
        <IconButton
          icon={showEmojis ? 'keypad' : 'happy-outline'}
          label="Emojis"
          disc={42}
          fill={V.scrimStrong}
          color={showEmojis ? V.accent : V.text}
          onPress={() => setShowEmojis(!showEmojis)}
        />
        <View style={styles.pill}>
          <TextInput
            accessibilityLabel={t(placeholder)}
            placeholder={placeholder}
            placeholderTextColor={V.textSecondary}
            value={text}
            onChangeText={setText}
            maxLength={maxLength}
            returnKeyType="send"
            submitBehavior="submit"
            // A browser knows only this one.
            blurOnSubmit={false}
            onSubmitEditing={send}
            style={styles.input}
          />
          <IconButton
            icon="send"
            label="Send"
            size={16}
            disc={34}
            color={V.text}
            fill={V.accent}
            disabled={!text.trim()}
            onPress={send}
          />
        </View>
        {children}
      </View>
    </View>
  );
}

/**
 * `flexGrow: 0` keeps the emoji row from stretching in height, as a ScrollView would. Its content
 * does grow, so the emojis spread over a wide screen and scroll on a narrow one.
 */
const styles = StyleSheet.create({
  foot: { gap: V.space.sm, paddingHorizontal: V.space.md, paddingTop: V.space.sm, paddingBottom: V.space.md },
  emojis: { flexGrow: 0, borderRadius: V.radius.pill, backgroundColor: V.scrimStrong },
  emojiRow: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: V.space.md,
    paddingHorizontal: V.space.lg,
    paddingVertical: 6,
  },
  emoji: { fontSize: 24, lineHeight: 32 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 42,
    paddingEnd: V.space.xs,
    borderRadius: V.radius.pill,
    backgroundColor: V.scrimStrong,
  },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingVertical: 0,
    paddingStart: 14,
    fontSize: 14,
    color: V.text,
  },
});
