import * as v from 'valibot';
import { storage } from '#/core/storage';

/** Where the messenger keeps its settings on the phone. */
export const messengerSettingsKey = (userId: string) => `messenger-settings:v1:${userId}`;

const Settings = v.object({ notifications: v.object({ messages: v.boolean(), previews: v.boolean() }) });

/** Whether messages are told, and what they say; both until the messenger has been opened once. */
export async function messageChoices(userId: string) {
  const stored = v.safeParse(Settings, await storage.getJson(messengerSettingsKey(userId)));
  return stored.success ? stored.output.notifications : { messages: true, previews: true };
}
