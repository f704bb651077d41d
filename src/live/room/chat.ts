import { createStore } from 'zustand';
import { shorten } from '#/core/shorten';
import { t } from '#/i18n/t';
import type { LiveMessage, RoomEvents } from './records';

const KEPT_AT_A_JOIN = 60;
const JOIN_LINE_TIME = 4000;
/** Milliseconds. Drawn one by one, the lines of a crowd would leave the phone no time for anything else. */
const DRAWN_EVERY = 250;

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
  let latest = lines.getState();
  let justDrawn = false;
  let count = 0;

  /** The first change shows at once, and those that follow it closely show together. */
  function change(next: LiveMessage[]) {
    latest = next;
    if (justDrawn) return;
    justDrawn = true;
    lines.setState(latest, true);
    setTimeout(() => {
      justDrawn = false;
      if (latest !== lines.getState()) change(latest);
    }, DRAWN_EVERY);
  }

  return {
    lines,
    add: (line: Omit<LiveMessage, '_id'>) => change([...latest, { ...line, _id: `${++count}` }]),
    showJoin(joined: RoomEvents['user-joined']) {
      const line = { _id: `join-${++count}`, text: joinText(joined), system: true, transient: true };
      change([...latest.filter(({ transient }) => !transient).slice(-KEPT_AT_A_JOIN), line]);
      setTimeout(() => latest.includes(line) && change(latest.filter((one) => one !== line)), JOIN_LINE_TIME);
    },
  };
}

export type Chat = ReturnType<typeof createChat>;
