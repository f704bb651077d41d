import * as v from 'valibot';
import { roomState, type World } from '../core/world';
import { blocked, relations } from '../profile/relations';

const audience = v.picklist(['everyone', 'contacts', 'nobody']);
const somebody = v.picklist(['everyone', 'contacts']);
const on = v.boolean();

export const timerSeconds = v.picklist([0, 86_400, 604_800, 7_776_000], 'Choose one of the timers');

export const sections = {
  privacy: v.object({
    lastSeen: audience,
    profilePhoto: audience,
    about: audience,
    readReceipts: on,
    groupsAdd: somebody,
    calls: somebody,
    defaultDisappearingSeconds: timerSeconds,
  }),
  chats: v.object({
    enterIsSend: on,
    fontSize: v.picklist(['small', 'medium', 'large']),
    mediaVisibility: on,
    autoPlayGifs: on,
  }),
  notifications: v.object({ messages: on, groups: on, calls: on, previews: on }),
  storage: v.object({
    uploadQuality: v.picklist(['auto', 'best', 'saver']),
    autoDownload: v.picklist(['wifi', 'always', 'never']),
    lowDataCalls: on,
  }),
};

type Settings = { [S in keyof typeof sections]: v.InferOutput<(typeof sections)[S]> };

const defaults = (): Settings => ({
  privacy: {
    lastSeen: 'everyone',
    profilePhoto: 'everyone',
    about: 'everyone',
    readReceipts: true,
    groupsAdd: 'everyone',
    calls: 'everyone',
    defaultDisappearingSeconds: 0,
  },
  chats: { enterIsSend: false, fontSize: 'medium', mediaVisibility: true, autoPlayGifs: true },
  notifications: { messages: true, groups: true, calls: true, previews: true },
  storage: { uploadQuality: 'auto', autoDownload: 'wifi', lowDataCalls: false },
});

const chosen = roomState(() => new Map<string, Settings>());

/** A person's messenger settings, to be read or changed in place. */
export function settingsOf(world: World, userId: string) {
  if (!chosen(world).has(userId)) chosen(world).set(userId, defaults());
  return chosen(world).get(userId)!;
}

type Guarded = 'lastSeen' | 'profilePhoto' | 'about' | 'groupsAdd' | 'calls';

/** Whether the owner's privacy settings let the other one see or do this. Contacts are those whom the owner follows. */
export function permits(world: World, ownerId: string, otherId: string, what: Guarded) {
  if (ownerId === otherId) return true;
  if (blocked(world, ownerId, otherId)) return false;
  const who = settingsOf(world, ownerId).privacy[what];
  return who === 'everyone' || (who === 'contacts' && relations(world).follows.has(ownerId, otherId));
}

/** A person as the messenger's lists name them to a viewer: with the picture only if that is allowed. */
export const chatPreview = (world: World, person: { _id: string; name: string; image: string }, viewerId: string) => ({
  _id: person._id,
  name: person.name,
  image: permits(world, person._id, viewerId, 'profilePhoto') ? person.image : '',
});
