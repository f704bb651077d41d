import { createStore } from 'zustand';
import { shorten } from '#/core/shorten';
import { t } from '#/i18n/t';
import type { LiveMessage, RoomEvents } from './records';

const KEPT_AT_A_JOIN = 60;
const JOIN_LINE_TIME = 4000;

/** A long name would leave no room for the line. */
export const shortName = (name: string) => shorten(name || t('Someone'), 26);

function joinText({ user, role }: RoomEvents['user-joined']) {
  const name = shortName(user.name);
  return t(['cohost', 'co-host'].includes(role) ? '{{name}} joined as co-host' : '{{name}} joined', { name });
}

/** In single words: a phrase with a place at each end would catch every other text that has "sent" in it. */
export const giftText = ({ sender, gift }: RoomEvents['gift-received']) =>
  `${shortName(sender.name)} ${t('sent')} ${gift.name}`;

/** The lines of a room, the oldest first. A store of their own: a busy chat draws nothing else anew. */
export function createChat() {
  const lines = createStore<LiveMessage[]>(() => []);
  let count = 0;
  return {
    lines,
    add: (line: Omit<LiveMessage, '_id'>) => lines.setState((now) => [...now, { ...line, _id: `${++count}` }], true),
    showJoin(joined: RoomEvents['user-joined']) {
      const line = { _id: `join-${++count}`, text: joinText(joined), system: true, transient: true };
      lines.setState((now) => [...now.filter(({ transient }) => !transient).slice(-KEPT_AT_A_JOIN), line], true);
      setTimeout(
        () => lines.setState((now) => (now.includes(line) ? now.filter((one) => one !== line) : now), true),
        JOIN_LINE_TIME,
      );
    },
  };
}

export type Chat = ReturnType<typeof createChat>;
