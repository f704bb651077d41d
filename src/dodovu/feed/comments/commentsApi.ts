import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { rowsOf } from '#/core/net/schemas';
import { PostComment } from './records';

const Listed = v.object({ comments: rowsOf(PostComment) });
const Added = v.object({ comment: v.fallback(v.optional(PostComment), undefined) });
const Tally = v.object({
  likes: v.fallback(v.optional(v.number()), undefined),
  liked: v.fallback(v.nullish(v.boolean(), false), false),
});

/** The newest threads of a post, each with its latest replies. There are no further pages. */
export async function fetchComments(postId: string, userId?: string) {
  const { data } = await apiClient.get(apiPath`/apis/engagement/posts/${postId}/comments`, {
    params: { userId, limit: 50, replies: 10 },
  });
  return v.parse(Listed, data).comments;
}

/** `parentId` is the comment answered, which may be a reply itself. */
export async function sendComment(postId: string, comment: { userId: string; message: string; parentId?: string }) {
  const { data } = await apiClient.post(apiPath`/apis/engagement/posts/${postId}/comments`, comment);
  return v.parse(Added, data).comment;
}

/** Likes a comment, or takes the like back. */
export async function switchLike(postId: string, commentId: string, userId: string) {
  const { data } = await apiClient.post(apiPath`/apis/engagement/posts/${postId}/comments/${commentId}/like`, {
    userId,
  });
  return v.parse(Tally, data);
}

export const removeComment = (postId: string, commentId: string, userId?: string) =>
  apiClient.delete(apiPath`/apis/engagement/posts/${postId}/comments/${commentId}`, undefined, { params: { userId } });
