import type { AppNotification } from '#/core/notifications/records';

/** The first page loaded anew, in place of what it covers. Older rows stay, and with them the place the user had scrolled to. */
export function renewTop(page: AppNotification[], held: AppNotification[]) {
  const covered = new Set(page.flatMap(({ _id, ids }) => [_id, ...ids]));
  const oldest = page.at(-1)?.createdAt ?? '';
  return [...page, ...held.filter(({ _id, createdAt }) => createdAt < oldest && !covered.has(_id))];
}
