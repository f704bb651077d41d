import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { isDropped } from '#/core/net/http';
import { group } from '#/core/net/schemas';
import { storage } from '#/core/storage';

/** Where the messenger keeps its settings on the phone. */
export const messengerSettingsKey = (userId: string) => `messenger-settings:v1:${userId}`;

const on = v.fallback(v.boolean(), true);
/** The server may leave out what the user has never changed. */
const Settings = v.object({ notifications: group({ messages: on, previews: on }) });

/** Whether messages are told, and what they say. A phone on which the messenger was never opened asks the server. */
export async function messageChoices(userId: string) {
  const stored = v.safeParse(Settings, await storage.getJson(messengerSettingsKey(userId)));
  if (stored.success) return stored.output.notifications;
  try {
    const { data } = await apiClient.get('/apis/messaging/settings');
    return v.parse(v.object({ settings: Settings }), data).settings.notifications;
  } catch (error) {
    if (isDropped(error)) throw error;
    return { messages: true, previews: false };
  }
}
