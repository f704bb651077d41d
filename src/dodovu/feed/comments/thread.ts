import type { PostComment } from './records';

/** The sheet's title. Replies count, and so do deleted comments that keep their place. */
export function titleOf(comments: PostComment[] = []) {
  const count = comments.reduce((sum, { replies }) => sum + 1 + replies.length, 0);
  return count === 0 ? 'Comments' : count === 1 ? '1 comment' : `${count} comments`;
}

/** The list with one comment changed, wherever it stands. */
export const withChange = (comments: PostComment[], id: string, change: Partial<PostComment>): PostComment[] =>
  comments.map((comment) => {
    if (comment._id === id) return { ...comment, ...change };
    return comment.replies.length ? { ...comment, replies: withChange(comment.replies, id, change) } : comment;
  });

/** The list with a new comment: threads begin with the newest, replies end with it. */
export const withAdded = (comments: PostComment[], added: PostComment): PostComment[] =>
  added.parentId
    ? comments.map((one) => (one._id === added.parentId ? { ...one, replies: [...one.replies, added] } : one))
    : [added, ...comments];

/** What a press on "Like" shows until the server has answered. */
export const toggledLike = ({ isLiked, likes }: PostComment) => ({
  isLiked: !isLiked,
  likes: Math.max(0, likes + (isLiked ? -1 : 1)),
});

/** The comment under which an answer to this one appears: an answer to a reply joins that reply's thread. */
export const threadOf = ({ _id, parentId }: PostComment) => parentId || _id;
