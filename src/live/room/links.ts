import * as Clipboard from 'expo-clipboard';
import { create } from 'zustand';
import { WEB_URL } from '#/core/config';
import { share } from '#/core/links';
import { logFailure } from '#/core/net/errors';
import { toast } from '#/core/tell';
import { t } from '#/i18n/t';
import { fetchShareLink } from './liveApi';

const liveLink = (streamId: string) => `${WEB_URL}/live/?s=${encodeURIComponent(streamId)}`;

async function linkFor(streamId: string) {
  const { url, text } = await fetchShareLink(streamId).catch(() => ({ url: liveLink(streamId), text: '' }));
  return { url, text: text || t('Watch this live on Plendi Dodovu') };
}

/**
 * The phone's share sheet is open: a sheet that opens beneath it an iPhone shows neither then nor later. Not every end is
 * told, as when what was chosen there is called off: whoever touches the live is back, too.
 */
export const useSharing = create(() => false);

export const endSharing = () => useSharing.setState(false);

export async function shareLive(streamId?: string) {
  if (!streamId) return;
  const { url, text } = await linkFor(streamId);
  useSharing.setState(true);
  await share(`${text}\n${url}`)
    .catch(() => undefined)
    .finally(endSharing);
}

export async function copyLiveLink(streamId?: string) {
  if (!streamId) return;
  await Clipboard.setStringAsync((await linkFor(streamId)).url).then(
    () => toast({ type: 'success', title: 'Link copied' }),
    (error) => logFailure('Copying the link failed', error),
  );
}
