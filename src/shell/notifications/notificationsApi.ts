import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { AppNotification } from '#/core/notifications/records';

const Listed = v.object({ notifications: v.nullish(v.array(v.unknown()), []), hasMore: v.nullish(v.boolean(), false) });

/** One page, the newest first. */
export async function loadNotifications(unread: boolean, page: number) {
  const { data } = await apiClient.get('/apis/notification/', {
    params: { page, limit: 30, unread: unread || undefined },
  });
  const { notifications, hasMore } = v.parse(Listed, data);
  const rows = notifications.flatMap((sent) => {
    const read = v.safeParse(AppNotification, sent);
    return read.success ? [read.output] : [];
  });
  return { rows, next: hasMore ? page + 1 : undefined };
}

/** What the user wants to hear of, by key. */
export type Preferences = Record<string, boolean>;
const Answered = v.object({ preferences: v.nullish(v.record(v.string(), v.boolean()), {}) });

export const loadPreferences = async (): Promise<Preferences> =>
  v.parse(Answered, (await apiClient.get('/apis/notification/preferences')).data).preferences;

export const savePreference = (key: string, on: boolean) =>
  apiClient.put('/apis/notification/preferences', { [key]: on });
