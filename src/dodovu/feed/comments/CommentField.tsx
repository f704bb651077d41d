import { type RefObject, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, type TextInput, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from '#/ui/IconButton';
import { MentionSuggestionList } from '../MentionSuggestionList';
import { GrowingInput } from '#/ui/form/GrowingInput';
import type { PostComment } from './records';

interface CommentFieldProps {
  input: RefObject<TextInput | null>;
  replyingTo?: PostComment;
  sending: boolean;
  onCancelReply: () => void;
  /** The text stays until `clear` is called: what the server refuses can be sent again. */
  onSend: (message: string, clear: () => void) => void;
}

/** Where a comment is written. It holds the text itself, so that typing doesn't draw the list anew. */
export function CommentField({ input, replyingTo, sending, onCancelReply, onSend }: CommentFieldProps) {
  const [text, setText] = useState('');
  const message = text.trim();

  const clear = () => {
    // The next one may have been begun meanwhile.
    setText((now) => (now === text ? '' : now));
    input.current?.blur();
  };
  const send = () => message && onSend(message, clear);

  return (
    <>
      <MentionSuggestionList
        text={text}
        onPick={(completed) => {
          setText(completed);
          input.current?.focus();
        }}
      />
      {replyingTo ? (
        <View style={styles.replying}>
          <Text notranslate numberOfLines={1} style={styles.replyingTo}>
            {replyingTo.author?.name
              ? t('Replying to {{name}}', { name: replyingTo.author.name })
              : t('Replying to someone')}
          </Text>
          <IconButton icon="close" label="Cancel reply" size={18} color={D.textSecondary} onPress={onCancelReply} />
        </View>
      ) : null}
      <View style={styles.row}>
        <GrowingInput
          ref={input}
          value={text}
          onChangeText={setText}
          placeholder={replyingTo ? 'Write a reply...' : 'Write a comment...'}
          returnKeyType="send"
          submitBehavior="submit"
          blurOnSubmit
          onSubmitEditing={send}
          style={styles.input}
        />
        {sending ? (
          <ActivityIndicator color={D.primary} style={styles.send} />
        ) : (
          <IconButton
            icon="send"
            label="Send comment"
            size={22}
            color={message ? D.primary : D.textTertiary}
            disabled={!message}
            onPress={send}
            style={styles.send}
          />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  replying: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.sm,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
    backgroundColor: D.raised,
  },
  replyingTo: { ...D.font.meta, flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: D.space.xs,
    paddingTop: D.space.sm,
    paddingStart: D.space.md,
    paddingEnd: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
  input: { minHeight: 40, maxHeight: 120, paddingTop: 10, paddingBottom: 10, borderRadius: 20 },
  // Its grey says that it is off.
  send: { width: 44, height: 40, opacity: 1 },
});
