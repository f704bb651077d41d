import { useQuery, useQueryClient } from '@tanstack/react-query';
import { serverMessage } from '#/core/net/errors';
import { isDropped } from '#/core/net/http';
import { confirm, toast } from '#/core/tell';
import { fetchComments, removeComment, switchLike } from './commentsApi';
import type { PostComment } from './records';
import { changed, toggled } from './thread';

export function tellFailure(error: unknown, fallback: string) {
  if (!isDropped(error)) toast({ type: 'error', title: serverMessage(error, fallback) });
}

/** The comments of a post, loaded anew whenever they are opened, and what can be done with each. */
export function useComments(postId: string, viewerId?: string) {
  const client = useQueryClient();
  const queryKey = [viewerId ?? '', 'comments', postId];
  const {
    data: comments,
    isError,
    isFetching,
    refetch,
  } = useQuery({ queryKey, queryFn: () => fetchComments(postId, viewerId), enabled: !!postId });

  const change = (id: string, values: Partial<PostComment>) =>
    client.setQueryData<PostComment[]>(queryKey, (all) => all && changed(all, id, values));

  const reload = async () => {
    // An answer under way may be older than what was just done.
    await client.cancelQueries({ queryKey });
    await refetch();
  };

  const toggleCommentLike = async (comment: PostComment) => {
    if (!viewerId || comment.legacy) return;
    const { _id, isLiked, likes } = comment;
    change(_id, toggled(comment));
    try {
      const tally = await switchLike(postId, _id, viewerId);
      if (tally.likes !== undefined) change(_id, { likes: tally.likes, isLiked: tally.liked });
    } catch (error) {
      change(_id, { isLiked, likes });
      tellFailure(error, 'Could not like that comment');
    }
  };

  const deleteComment = async ({ _id }: PostComment) => {
    if (!(await confirm('Delete comment?', "This can't be undone.", 'Delete'))) return;
    try {
      await removeComment(postId, _id, viewerId);
      await reload();
    } catch (error) {
      tellFailure(error, 'Could not delete that');
    }
  };

  return { comments, failed: isError && !isFetching, reload, toggleCommentLike, deleteComment };
}
