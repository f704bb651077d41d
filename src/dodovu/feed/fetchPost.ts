import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { HttpError } from '#/core/net/http';
import type { DodovuPost } from './records';

/** One post or reel by itself. An answer without it fails as if it were gone. */
export async function fetchPost(postId: string) {
  const { data } = await apiClient.get(apiPath`/apis/postreel/post/${postId}`);
  const { post } = data as { post?: DodovuPost | null };
  if (!post) throw new HttpError('No such post', 404);
  return post;
}
