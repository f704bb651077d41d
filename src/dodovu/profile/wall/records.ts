import * as v from 'valibot';
import { flag, group, maybe, maybeText, number, rowsOf } from '#/core/net/schemas';
import { personName, Post } from '#/dodovu/feed/records';

export const WallPage = v.object({
  locked: flag,
  reason: maybeText,
  /** The owner as the viewer sees them. */
  author: maybe(
    v.object({
      name: personName,
      image: maybeText,
      viewerState: maybe(v.picklist(['none', 'requested', 'following'])),
      isFollowing: flag,
    }),
  ),
  counts: group({ posts: number, reels: number, media: number }),
  /** Of the kind that was asked for. */
  total: number,
  hasMore: flag,
  posts: rowsOf(Post),
});
export type WallPage = v.InferOutput<typeof WallPage>;

export type WallKind = keyof WallPage['counts'];
export type WallTab = WallKind | 'about';
export type WallLockReason = 'private' | 'suspended' | 'deleted' | 'blocked';
