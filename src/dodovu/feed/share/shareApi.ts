import * as v from 'valibot';
import { BASE_URL } from '#/core/config';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { noteAsker } from '#/core/net/direct';
import { DroppedError } from '#/core/net/http';
import { id, maybe, maybeNumber, maybeText, rowsOf } from '#/core/net/schemas';
import { Person } from '../records';

/** Where a post or reel can be seen in a browser. */
export const linkTo = (postId: string) => BASE_URL + apiPath`/share/post/${postId}`;

const ShareResult = v.object({
  /** The new post on the wall. */
  repost: v.looseObject({ _id: id }),
  /** How often the post has been shared by now. */
  shares: maybeNumber,
});
export type ShareResult = v.InferOutput<typeof ShareResult>;

/** Puts a post on the viewer's own wall. Gives back nothing when the server accepted it without doing so. */
export async function shareToWall(postId: string, text: string): Promise<ShareResult | undefined> {
  const isAsker = noteAsker();
  const { data } = await apiClient
    .post(apiPath`/apis/engagement/posts/${postId}/share`, { text, repost: true, target: 'wall' })
    .catch(async (error) => {
      // A refusal, too, is of no concern to somebody who has signed in meanwhile.
      throw (await isAsker()) ? error : new DroppedError('Session changed');
    });
  const result = v.safeParse(ShareResult, (data as { data?: unknown } | null)?.data ?? data);
  return result.success ? result.output : undefined;
}

const Conversations = v.object({
  messages: rowsOf(v.object({ type: maybeText, partner: maybe(Person) })),
});

/** The people with whom the viewer wrote last. */
export async function recentPartners(userId: string) {
  const { data } = await apiClient.get(apiPath`/apis/conversations/${userId}`);
  return v
    .parse(Conversations, data)
    .messages.flatMap(({ type, partner }) => (type === 'private' && partner ? [partner] : []));
}
