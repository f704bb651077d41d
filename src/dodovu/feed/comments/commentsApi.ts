import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { accepted, deleted } from '#/core/net/http';
import { pressSwitch } from '#/core/net/pressSwitch';
import { maybe, rowsOf } from '#/core/net/schemas';
import { CommentLikes, PostComment } from './records';

/** The newest threads of a post, each with its latest replies. There are no further pages. */
export async function fetchComments(postId: string, userId: string | undefined, signal: AbortSignal) {
  const params = { userId, limit: 50, replies: 10 };
  const { data } = await apiClient.get(apiPath`/apis/engagement/posts/${postId}/comments`, { params, signal });
  return v.parse(v.object({ comments: rowsOf(PostComment) }), data).comments;
}

/** `parentId` is the comment answered, which may be a reply itself. It is posted even if the answer can't be read. */
export async function sendComment(postId: string, comment: { userId: string; message: string; parentId?: string }) {
  const { data } = await accepted(apiClient.post(apiPath`/apis/engagement/posts/${postId}/comments`, comment));
  return v.parse(maybe(v.object({ comment: PostComment })), data)?.comment;
}

/** Likes a comment, or takes the like back. */
export function switchLike(postId: string, commentId: string, userId: string, liked: boolean) {
  const path = apiPath`/apis/engagement/posts/${postId}/comments/${commentId}/like`;
  return pressSwitch(
    async () => v.parse(CommentLikes, (await accepted(apiClient.post(path, { userId }))).data),
    (answer) => answer.liked === !liked,
  );
}

export async function removeComment(postId: string, commentId: string, userId?: string) {
  const path = apiPath`/apis/engagement/posts/${postId}/comments/${commentId}`;
  await deleted(apiClient.delete(path, undefined, { params: { userId } }));
}
