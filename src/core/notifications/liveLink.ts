import { WEB_URL } from '#/core/config';
import type { PushData } from './records';

const host = WEB_URL.replace(/^https:\/\//, '').replaceAll('.', '\\.');
const forms = [
  /^plendisocial:\/\/live\/([0-9a-f]{24})/i,
  // As broadcasts are shared.
  new RegExp(`^https?://(?:www\\.)?${host}/live/?\\?(?:[^#]*&)?s=([0-9a-f]{24})`, 'i'),
];

/** What a link to a live broadcast opens; nothing for any other address. */
export function readLiveLink(address: string): PushData | undefined {
  const streamId = forms.map((form) => form.exec(address)?.[1]).find(Boolean);
  return streamId ? { type: 'live_link', streamId, notificationId: `link:${streamId}:${Date.now()}` } : undefined;
}
