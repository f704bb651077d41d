import { HttpError } from '#/core/net/http';
import type { FollowState } from '#/core/session/interactions';
import type { WallKind, WallLockReason, WallPage } from './records';

/** What the last answer said about the wall as a whole. */
export interface WallSummary extends Partial<Pick<WallPage, 'author' | 'counts'>> {
  lock?: WallLockReason;
}

const reasons: WallLockReason[] = ['private', 'suspended', 'deleted', 'blocked'];
const knownReason = (reason: unknown) => reasons.find((one) => one === reason) ?? 'blocked';

export const summaryOf = (page: WallPage, kind: WallKind, before: WallSummary): WallSummary => ({
  author: page.author ?? before.author,
  counts: { ...page.counts, posts: page.counts.posts || (kind === 'posts' ? page.total : 0) },
  lock: page.locked ? knownReason(page.reason || 'private') : undefined,
});

/** None for a failure that says nothing about the wall. */
export function lockOfFailure(error: unknown): WallLockReason | undefined {
  if (!(error instanceof HttpError)) return undefined;
  if (error.status === 403) return knownReason((error.data as { reason?: unknown } | null)?.reason);
  return error.status === 404 ? 'deleted' : undefined;
}

export const stateOfAuthor = (author: WallPage['author']): FollowState =>
  author?.viewerState ?? (author?.isFollowing ? 'following' : 'none');

/** How a change moves the follower count that was loaded. A request is accepted on the server, which has counted it. */
export const followerStep = (before: FollowState, now: FollowState) =>
  before === 'requested' ? 0 : Number(now === 'following') - Number(before === 'following');

/** With one item less or more. A post with a picture is one of the posts, too. */
export function counted({ counts, ...summary }: WallSummary, kind: WallKind, step: 1 | -1): WallSummary {
  if (!counts) return summary;
  const moved = (one: WallKind) => ({ [one]: Math.max(0, counts[one] + step) });
  return { ...summary, counts: { ...counts, ...moved(kind), ...(kind === 'media' && moved('posts')) } };
}

export const webAddress = (website: string) => (/^https?:\/\//i.test(website) ? website : `https://${website}`);
