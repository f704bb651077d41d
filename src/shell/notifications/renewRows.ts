import type { AppNotification } from '#/core/notifications/records';

/**
 * The first page loaded anew, in place of what it covers; older rows stay. Nothing when all that was held is older: so much
 * has arrived that there may be more below the page.
 */
export function renewRows(first: AppNotification[], held: AppNotification[]) {
  const covered = new Set(first.flatMap(({ _id, ids }) => [_id, ...ids]));
  const oldest = first.at(-1)?.createdAt ?? '';
  const older = held.filter(({ createdAt }) => createdAt < oldest);
  return older.length < held.length ? [...first, ...older.filter(({ _id }) => !covered.has(_id))] : undefined;
}
