import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { flag, rowsOf } from '#/core/net/schemas';
import { AppNotification } from '#/core/notifications/records';

const Listed = v.object({ notifications: rowsOf(AppNotification), hasMore: flag });

/** One page, the newest first. */
export async function loadNotifications(unread: boolean, page: number, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/notification/', {
    params: { page, limit: 30, unread: unread || undefined },
    signal,
  });
  const { notifications, hasMore } = v.parse(Listed, data);
  return { rows: notifications, next: hasMore ? page + 1 : undefined };
}
