import { confirm, toastFailure } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { fetchComments, removeComment, sendComment, switchLike } from './commentsApi';
import type { PostComment } from './records';
import { toggledLike, withAdded, withChange } from './thread';

export interface CommentsOptions {
  postId: string;
  viewerId?: string;
  onAdded?: (comment: PostComment) => void;
  onDeleted?: (comment: PostComment) => void;
}

/** The comments of a post, loaded anew whenever they are opened, and what the viewer can do with them. */
export function useComments({ postId, viewerId, onAdded, onDeleted }: CommentsOptions) {
  const comments = useServerData({
    name: ['comments', postId],
    load: (signal) => fetchComments(postId, viewerId, signal),
    enabled: !!postId,
  });

  /** `onSent` comes as soon as the server has the comment, before the list is loaded anew. */
  const { run: addComment, busy: sending } = useAction(
    async (message: string, parentId: string | undefined, onSent: () => void) => {
      if (!viewerId) return;
      const comment = await sendComment(postId, { userId: viewerId, message, parentId });
      onSent();
      // The reload may fail, and a comment that doesn't show would be written again.
      if (comment) comments.change((all) => withAdded(all, comment));
      await comments.reload();
      if (comment) onAdded?.(comment);
    },
    (error) => toastFailure(error, 'Could not post that comment'),
  );

  // These two are no `useAction`: it would ignore a press on another comment while the first is under way.
  const toggleCommentLike = async (comment: PostComment) => {
    if (!viewerId) return;
    const { _id, isLiked, likes } = comment;
    const show = (change: Partial<PostComment>) => comments.change((all) => withChange(all, _id, change));
    show(toggledLike(comment));
    try {
      const answer = await switchLike(postId, _id, viewerId, !isLiked);
      if (answer.likes !== undefined) show({ likes: answer.likes, isLiked: !!answer.liked });
    } catch (error) {
      show({ isLiked, likes });
      toastFailure(error, 'Could not like that comment');
    }
  };

  const deleteComment = async (comment: PostComment) => {
    if (!(await confirm('Delete comment?', "This can't be undone.", 'Delete'))) return;
    try {
      await removeComment(postId, comment._id, viewerId);
    } catch (error) {
      return toastFailure(error, 'Could not delete that');
    }
    onDeleted?.(comment);
    await comments.reload();
  };

  return { comments, addComment, sending, toggleCommentLike, deleteComment };
}
