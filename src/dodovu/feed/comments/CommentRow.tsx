import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import { Pressable, StyleSheet, Text, type TextProps, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useNow } from '#/core/useNow';
import { MOST_LINES } from '#/platform/mostLines';
import { SeeTranslation } from '#/shell/SeeTranslation';
import { Avatar } from '#/ui/Avatar';
import { UserText } from '#/ui/UserText';
import type { NamedPerson } from '../records';
import { RichText } from '../text/RichText';
import { directionOf } from '#/i18n/directionOf';
import type { PostComment } from './records';

dayjs.extend(relativeTime);

interface CommentRowProps {
  comment: PostComment;
  /** 0 for a comment on the post itself. */
  depth?: number;
  /** Whose replies are shown, by comment id. */
  expanded: Record<string, boolean>;
  onExpand: (id: string, open: boolean) => void;
  onLike: (comment: PostComment) => void;
  onReply: (comment: PostComment) => void;
  onDelete: (comment: PostComment) => void;
  onMention: (person: NamedPerson) => void;
}

/** A comment with its thread. */
export function CommentRow({ comment, depth = 0, ...thread }: CommentRowProps) {
  const { _id, author, likes, replies } = comment;
  const open = thread.expanded[_id];
  return (
    <View style={depth === 1 && styles.reply}>
      <View style={styles.row}>
        <Avatar image={author?.image} size={depth ? 28 : 36} />
        <View style={styles.beside}>
          <View style={styles.bubble}>
            {author?.name ? (
              <UserText numberOfLines={1} style={styles.name}>
                {author.name}
              </UserText>
            ) : (
              <Text style={styles.name}>Someone</Text>
            )}
            <Message comment={comment} onMention={thread.onMention} />
          </View>
          <View style={styles.line}>
            <Age of={comment.timestamp} />
            {comment.legacy || comment.deleted ? null : (
              <>
                <Action
                  accessibilityState={{ selected: comment.isLiked }}
                  style={comment.isLiked && { color: D.primary }}
                  onPress={() => thread.onLike(comment)}
                >
                  Like
                </Action>
                <Action onPress={() => thread.onReply(comment)}>Reply</Action>
                {comment.isMine ? (
                  <Action style={{ color: D.danger }} onPress={() => thread.onDelete(comment)}>
                    Delete
                  </Action>
                ) : null}
              </>
            )}
            {likes > 0 ? (
              <View style={styles.likes}>
                <Text style={styles.thumb}>👍</Text>
                <Text style={D.font.meta}>{likes}</Text>
              </View>
            ) : null}
          </View>
        </View>
      </View>
      {open
        ? replies.map((reply) => <CommentRow key={reply._id} comment={reply} depth={depth + 1} {...thread} />)
        : null}
      {replies.length ? (
        <Pressable
          accessibilityRole="button"
          aria-expanded={!!open}
          onPress={() => thread.onExpand(_id, !open)}
          style={styles.more}
        >
          <View style={styles.dash} />
          <Text style={styles.action}>
            {open ? 'Hide replies' : replies.length === 1 ? 'View 1 reply' : `View ${replies.length} replies`}
          </Text>
        </Pressable>
      ) : null}
    </View>
  );
}

function Message({
  comment: { message, deleted, replyTo, mentions, language },
  onMention,
}: Pick<CommentRowProps, 'comment' | 'onMention'>) {
  if (deleted) return <Text style={styles.deleted}>This comment was deleted</Text>;
  return (
    <>
      <Text numberOfLines={MOST_LINES} style={styles.message}>
        {replyTo?.name ? <UserText style={styles.replyTo}>{`${directionOf(message)}${replyTo.name} `}</UserText> : null}
        <RichText text={message} mentionedUsers={mentions} onMentionPress={onMention} />
      </Text>
      <SeeTranslation text={message} language={language} />
    </>
  );
}

const Action = ({ onPress, accessibilityState, style, ...text }: TextProps) => (
  <Pressable accessibilityRole="button" accessibilityState={accessibilityState} onPress={onPress}>
    <Text {...text} style={[styles.action, style]} />
  </Pressable>
);

function Age({ of }: { of: string }) {
  const now = useNow();
  const written = dayjs(of);
  return (
    <Text style={styles.age}>{!written.isValid() ? '' : written.isAfter(now) ? 'now' : written.from(now, true)}</Text>
  );
}

const styles = StyleSheet.create({
  reply: { marginStart: 32 },
  row: { flexDirection: 'row', gap: D.space.sm, paddingHorizontal: D.space.md, paddingTop: D.space.sm },
  beside: { flex: 1 },
  bubble: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: D.space.md,
    paddingVertical: D.space.sm,
    borderRadius: D.radius.xl,
    backgroundColor: D.raised,
  },
  name: { ...D.font.name, fontSize: 13, marginBottom: 1 },
  message: { ...D.font.body },
  replyTo: { fontWeight: '600', color: D.primary },
  deleted: { ...D.font.body, fontStyle: 'italic', color: D.textTertiary },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', paddingHorizontal: 6 },
  age: { ...D.font.meta, paddingHorizontal: 6 },
  action: { ...D.font.action, fontSize: 13, paddingHorizontal: 6, paddingVertical: 6 },
  likes: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.xs,
    marginStart: 'auto',
    paddingHorizontal: D.space.sm,
    paddingVertical: 2,
    borderRadius: D.radius.lg,
    backgroundColor: D.raised,
  },
  thumb: { fontSize: 12 },
  more: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, minHeight: 36, marginStart: 56 },
  dash: { width: 24, height: 1, backgroundColor: D.divider },
});
