import { apiClient } from '#/core/net/apiClient';
import { storage } from '#/core/storage';

/** The account's language: the server writes e-mails and notifications in it. */
export async function syncLanguageToServer(language: string) {
  if (await storage.get('token')) await apiClient.put('/apis/settings', { language });
}
