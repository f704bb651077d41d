import { emit } from '#/core/events';
import { apiClient } from '#/core/net/apiClient';

/** What is read, or how many aren't, has changed. */
export const NOTIFICATIONS_CHANGED = 'notifications-changed';

/** Without ids: all of the user's notifications. */
export async function markNotificationsRead(ids?: string[]) {
  const { data } = await apiClient.post('/apis/notification/read', ids ? { ids } : {});
  emit(NOTIFICATIONS_CHANGED);
  return data;
}
