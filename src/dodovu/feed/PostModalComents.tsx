import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, type TextInput } from 'react-native';
import { openPerson } from '#/core/navigation/openPerson';
import { EmptyState } from '#/ui/EmptyState';
import { Sheet } from '#/ui/Sheet';
import type { DodovuPost, NamedPerson } from './records';
import { CommentRow } from './comments/CommentRow';
import { CommentsLoading } from './comments/CommentsLoading';
import { Composer } from './comments/CommentField';
import type { PostComment } from './comments/records';
import { withReplies } from './comments/thread';
import { useComments } from './comments/useComments';

interface PostModalComentsProps {
  visible: boolean;
  onClose: () => void;
  /** The viewer's id. */
  username?: string;
  /** The post's or reel's id. */
  reelId: string;
  onCommentAdded?: (comment: PostComment) => void;
  data?: DodovuPost;
}

/** The comments of a post or reel. Every opening, and every other post, begins afresh. */
export const PostModalComents = ({ visible, ...sheet }: PostModalComentsProps) =>
  visible ? <Comments key={`${sheet.username} ${sheet.reelId}`} {...sheet} /> : null;

function Comments({ onClose, username, reelId, onCommentAdded }: Omit<PostModalComentsProps, 'visible'>) {
  const navigation = useNavigation();
  const { comments, failed, reload, toggleCommentLike, deleteComment } = useComments(reelId, username);
  const [answered, setAnswered] = useState<PostComment>();
  const [expanded, setExpanded] = useState<Record<string, boolean>>({});
  const input = useRef<TextInput>(null);
  const list = useRef<FlatList>(null);

  const expand = (id: string, open: boolean) => setExpanded((all) => ({ ...all, [id]: open }));

  const startReply = (comment: PostComment) => {
    setAnswered(comment);
    setTimeout(() => input.current?.focus(), 100);
  };

  const openMentioned = (person: NamedPerson) => {
    if (!person._id) return;
    onClose();
    openPerson(navigation, person, username);
  };

  const showSent = async (comment?: PostComment) => {
    setAnswered(undefined);
    if (answered) expand(answered.parentId || answered._id, true);
    else list.current?.scrollToOffset({ offset: 0 });
    await reload();
    if (comment) onCommentAdded?.(comment);
  };

  const count = withReplies(comments ?? []);
  const faces = () => {
    if (comments)
      return (
        <EmptyState
          icon="chatbubbles-outline"
          title="No comments yet"
          message="Be the first to say something."
          style={styles.face}
        />
      );
    if (!failed) return <CommentsLoading />;
    return (
      <EmptyState
        icon="cloud-offline-outline"
        title="Couldn't load this"
        message="Check your connection and try again."
        action="Try again"
        onAction={() => void reload()}
        style={styles.face}
      />
    );
  };
  return (
    <Sheet
      visible
      onClose={onClose}
      title={count === 0 ? 'Comments' : count === 1 ? '1 comment' : `${count} comments`}
      tall
      scrolls={false}
    >
      <FlatList
        ref={list}
        data={comments}
        keyExtractor={(comment) => comment._id}
        renderItem={({ item }) => (
          <CommentRow
            comment={item}
            expanded={expanded}
            onExpand={expand}
            onLike={(comment) => void toggleCommentLike(comment)}
            onReply={startReply}
            onDelete={(comment) => void deleteComment(comment)}
            onMention={openMentioned}
          />
        )}
        ListEmptyComponent={faces()}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
      <Composer
        postId={reelId}
        viewerId={username}
        input={input}
        answered={answered}
        onCancelReply={() => setAnswered(undefined)}
        onSent={showSent}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  rows: { flexGrow: 1, paddingBottom: 12 },
  // There is little room above a keyboard.
  face: { paddingVertical: 0 },
});
