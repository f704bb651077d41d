import type { AppNotification } from '#/core/notifications/records';
import type { Page } from '#/core/usePagedList';

export const PAGE_SIZE = 30;

/** The first page loaded anew, in place of what it covers. Older rows stay, and with them the place the user had scrolled to. */
export function renewTop(first: Page<AppNotification>, held: AppNotification[]): Page<AppNotification> {
  if (!first.next) return first;
  const covered = new Set(first.rows.flatMap(({ _id, ids }) => [_id, ...ids]));
  const oldest = first.rows.at(-1)?.createdAt ?? '';
  const rows = [...first.rows, ...held.filter(({ _id, createdAt }) => createdAt < oldest && !covered.has(_id))];
  // Rows that came or went have moved the server's pages.
  return { rows, next: Math.max(2, Math.floor(rows.length / PAGE_SIZE) + 1) };
}
