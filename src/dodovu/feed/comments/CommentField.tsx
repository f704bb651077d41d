import Ionicons from '@expo/vector-icons/Ionicons';
import { type RefObject, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { t } from '#/i18n/t';
import { MentionSuggestionList } from '../MentionSuggestionList';
import { growing, RAISED } from '../sheets/look';
import { sendComment } from './commentsApi';
import type { PostComment } from './records';
import { tellFailure } from './useComments';

interface ComposerProps {
  postId: string;
  viewerId?: string;
  input: RefObject<TextInput | null>;
  /** The comment that is being answered. */
  answered?: PostComment;
  onCancelReply: () => void;
  onSent: (comment?: PostComment) => Promise<void>;
}

/** Where a comment is written. */
export function Composer({ postId, viewerId, input, answered, onCancelReply, onSent }: ComposerProps) {
  const [text, setText] = useState('');
  const message = text.trim();

  const { run, busy } = useAction(
    async (userId: string) => {
      const comment = await sendComment(postId, { userId, message, parentId: answered?._id });
      // The next one may have been begun meanwhile.
      setText((now) => (now === text ? '' : now));
      input.current?.blur();
      await onSent(comment);
    },
    (error) => tellFailure(error, 'Could not post that comment'),
  );
  const addComment = () => message && viewerId && run(viewerId);

  const placeholder = answered ? 'Write a reply...' : 'Write a comment...';
  return (
    <>
      <MentionSuggestionList
        text={text}
        onPick={(completed) => {
          setText(completed);
          input.current?.focus();
        }}
      />
      {answered ? (
        <View style={styles.replying}>
          <Text notranslate numberOfLines={1} style={styles.replyingTo}>
            {answered.author?.name
              ? t('Replying to {{name}}', { name: answered.author.name })
              : t('Replying to someone')}
          </Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('Cancel reply')}
            hitSlop={12}
            onPress={onCancelReply}
          >
            <Ionicons name="close" size={18} color={D.textSecondary} />
          </Pressable>
        </View>
      ) : null}
      <View style={styles.row}>
        <TextInput
          ref={input}
          multiline
          value={text}
          onChangeText={setText}
          placeholder={placeholder}
          placeholderTextColor={D.textSecondary}
          accessibilityLabel={t(placeholder)}
          returnKeyType="send"
          submitBehavior="submit"
          blurOnSubmit
          onSubmitEditing={addComment}
          style={styles.input}
        />
        {busy ? (
          <ActivityIndicator color={D.primary} style={styles.send} />
        ) : (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('Send comment')}
            disabled={!message}
            onPress={addComment}
            style={styles.send}
          >
            <Ionicons name="send" size={22} color={message ? D.primary : D.textTertiary} />
          </Pressable>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  replying: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: RAISED,
  },
  replyingTo: { ...D.font.meta, flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 4,
    paddingTop: 8,
    paddingStart: 12,
    paddingEnd: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    maxHeight: 120,
    paddingHorizontal: 14,
    paddingTop: 10,
    paddingBottom: 10,
    borderRadius: 20,
    backgroundColor: RAISED,
    fontSize: 15,
    lineHeight: 20,
    color: D.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
    ...growing,
  },
  send: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
});
