import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { messageOf } from '#/core/net/errors';
import { accepted, type Answer, deleted, HttpError } from '#/core/net/http';
import { pressSwitch } from '#/core/net/pressSwitch';
import { maybe } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import { Post, type PostReactions, Reactions } from './records';
import { settlePosts } from './settlePosts';

/** One post or reel by itself. An answer without it fails as if it were gone. */
export async function fetchPost(postId: string) {
  const settle = settlePosts(await currentUserId());
  const { data } = await apiClient.get(apiPath`/apis/postreel/post/${postId}`);
  const { post } = v.parse(v.object({ post: maybe(Post) }), data);
  if (!post) throw new HttpError('No such post', 404);
  settle(post);
  return post;
}

const OwnReaction = v.object({ myReaction: v.nullable(v.string()) });

/** Gives back the tally after a reaction: the expected one where the server doesn't name its own. */
export async function tallyAfter(react: () => Promise<Answer>, expected: PostReactions) {
  const tally = await pressSwitch(
    async () => {
      const { data } = await accepted(react());
      return (data as { data?: unknown } | null)?.data ?? data;
    },
    (answer) => v.is(OwnReaction, answer) && !answer.myReaction !== !expected.myReaction,
  );
  return v.parse(v.fallback(Reactions, expected), tally);
}

export function sendReaction(postId: string, userId: string, type: string, expected: PostReactions) {
  const path = apiPath`/apis/engagement/posts/${postId}/react`;
  return tallyAfter(() => apiClient.post(path, { userId, type }), expected);
}

export const hidePost = (postId: string, userId?: string) =>
  accepted(apiClient.post('/apis/safety/hide-post', { userId, postId }));

export const deletePost = (postId: string, userId?: string) =>
  deleted(apiClient.delete(apiPath`/apis/posting/posts/${postId}`, undefined, { params: { userId } }));

/** Gives back what the server says about it. */
export async function savePost(postId: string, userId: string) {
  const { data } = await apiClient.post('/apis/reel/addSavepost', { username: userId, reelid: postId });
  return messageOf(data);
}
