import type { PostComment } from './records';

/** Comments with their replies. */
export const withReplies = (comments: PostComment[]) =>
  comments.reduce((sum, { replies }) => sum + 1 + replies.length, 0);

/** The list with one comment changed, wherever it stands. */
export const changed = (comments: PostComment[], id: string, change: Partial<PostComment>): PostComment[] =>
  comments.map((comment) => {
    if (comment._id === id) return { ...comment, ...change };
    return comment.replies.length ? { ...comment, replies: changed(comment.replies, id, change) } : comment;
  });

export const toggled = ({ isLiked, likes }: PostComment) => ({
  isLiked: !isLiked,
  likes: Math.max(0, likes + (isLiked ? -1 : 1)),
});
