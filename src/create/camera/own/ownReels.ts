import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { group, maybeText, rowsOf } from '#/core/net/schemas';
import { Post } from '#/dodovu/feed/records';

/** `post` goes to the pager whole. */
const OwnReel = v.pipe(
  v.looseObject({}),
  v.transform((post) => ({ ...post, post })),
  v.object({ post: Post, thumbnail: maybeText, duration: maybeText, createdAt: maybeText }),
);
export type OwnReel = v.InferOutput<typeof OwnReel>;

/** The answer doesn't say whether more follow: the list ends at the first empty page. */
export async function fetchOwnReels(userid: string, page: number, signal: AbortSignal) {
  const params = { page, limit: 10, userid, posttype: 'Reel' };
  const { data } = await apiClient.get('/apis/postreel/your-content', { params, signal });
  const { reels } = v.parse(group({ reels: v.optional(rowsOf(OwnReel), []) }), data);
  return { rows: reels, next: reels.length ? page + 1 : undefined };
}
