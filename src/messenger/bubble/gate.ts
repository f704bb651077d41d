import type { MessengerSettings } from '../settings/records';

export const isGif = (uri: string) => /\.gif([?#]|$)|^data:image\/gif/i.test(uri);

/** Whether a medium is shown before anybody has tapped it. */
export function loadsByItself(
  { uri, gif }: { uri: string; gif: boolean },
  { settings, ready, onWifi }: { settings: MessengerSettings; ready: boolean; onWifi: boolean },
) {
  const { autoDownload } = settings.storage;
  const allowed = ready && (autoDownload === 'always' || (autoDownload === 'wifi' && onWifi));
  return (allowed || /^(file|content|data|blob):/i.test(uri)) && (!gif || settings.chats.autoPlayGifs);
}
