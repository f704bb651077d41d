import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { HttpError } from '#/core/net/http';
import { Post } from '../records';

const Answer = v.object({ post: v.fallback(v.nullish(Post), null) });

/** One post or reel by itself. An answer without it fails as if it were gone. */
export async function fetchPost(postId: string) {
  const { data } = await apiClient.get(apiPath`/apis/postreel/post/${postId}`);
  const { post } = v.parse(Answer, data);
  if (!post) throw new HttpError('No such post', 404);
  return post;
}
