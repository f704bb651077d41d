import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, type TextInput } from 'react-native';
import { openPerson } from '#/core/navigation/openPerson';
import { serverMessage } from '#/core/net/errors';
import { DodovuPalette as D } from '#/core/theme/palette';
import { EmptyState } from '#/ui/EmptyState';
import { focusSoon } from '#/ui/form/focusSoon';
import { Loaded } from '#/ui/Loaded';
import { Sheet } from '#/ui/Sheet';
import type { NamedPerson } from '../records';
import { CommentField } from './CommentField';
import { CommentRow } from './CommentRow';
import { CommentsLoading } from './CommentsLoading';
import type { PostComment } from './records';
import { threadOf, titleOf } from './thread';
import { type CommentsOptions, useComments } from './useComments';

/** The comments of a post, above the field for a new one. */
export function CommentsSheet({ onClose, ...options }: CommentsOptions & { onClose: () => void }) {
  const navigation = useNavigation();
  const { comments, addComment, sending, toggleCommentLike, deleteComment } = useComments(options);
  const [replyingTo, setReplyingTo] = useState<PostComment>();
  const [expanded, setExpanded] = useState<Record<string, boolean>>({});
  const input = useRef<TextInput>(null);
  const list = useRef<FlatList>(null);

  const expand = (id: string, open: boolean) => setExpanded((all) => ({ ...all, [id]: open }));

  const startReply = (comment: PostComment) => {
    setReplyingTo(comment);
    // Once the line above the field is drawn: the keyboard then makes room for both.
    focusSoon(input);
  };

  const openMentioned = (person: NamedPerson) => {
    onClose();
    openPerson(navigation, person, options.viewerId);
  };

  const send = (message: string, clearField: () => void) =>
    addComment(message, replyingTo?._id, () => {
      clearField();
      // Another comment may have been chosen meanwhile.
      setReplyingTo((now) => (now === replyingTo ? undefined : now));
      if (replyingTo) expand(threadOf(replyingTo), true);
      else list.current?.scrollToOffset({ offset: 0 });
    });

  return (
    <Sheet visible onClose={onClose} title={titleOf(comments.data)} tall scrolls={false}>
      <FlatList
        ref={list}
        data={comments.data}
        keyExtractor={(comment) => comment._id}
        renderItem={({ item }) => (
          <CommentRow
            comment={item}
            expanded={expanded}
            onExpand={expand}
            onLike={toggleCommentLike}
            onReply={startReply}
            onDelete={deleteComment}
            onMention={openMentioned}
          />
        )}
        ListEmptyComponent={
          <Loaded
            from={comments}
            loading={<CommentsLoading />}
            failed={serverMessage(comments.error, "Couldn't load this")}
          >
            {() => (
              <EmptyState
                icon="chatbubbles-outline"
                title="No comments yet"
                message="Be the first to say something."
                style={styles.empty}
              />
            )}
          </Loaded>
        }
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
      <CommentField
        input={input}
        replyingTo={replyingTo}
        sending={sending}
        onCancelReply={() => setReplyingTo(undefined)}
        onSend={send}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  rows: { flexGrow: 1, paddingBottom: D.space.md },
  // There is little room above a keyboard.
  empty: { paddingVertical: 0 },
});
