import type { PostReactions } from '#/core/session/interactions';
import { DodovuPalette as D } from '#/core/theme/palette';

/** In the order of the picker, which also settles ties. */
export const REACTIONS = [
  { key: 'like', emoji: '👍', label: 'Like', color: D.primary },
  { key: 'love', emoji: '❤️', label: 'Love', color: '#F33E58' },
  { key: 'haha', emoji: '😆', label: 'Haha', color: '#F7B125' },
  { key: 'wow', emoji: '😮', label: 'Wow', color: '#F7B125' },
  { key: 'sad', emoji: '😢', label: 'Sad', color: '#F7B125' },
  { key: 'angry', emoji: '😡', label: 'Angry', color: '#E9710F' },
];

export const reactionMeta = (key: string | null) => REACTIONS.find((reaction) => reaction.key === key);

/** The tally after the viewer chose a kind; the one that they had already is taken back. */
export function reacted({ total, counts, myReaction: former }: PostReactions, kind: string): PostReactions {
  const takenBack = former === kind;
  const next = { ...counts };
  if (former) next[former] = Math.max(0, (next[former] || 1) - 1);
  if (!takenBack) next[kind] = (next[kind] ?? 0) + 1;
  const change = takenBack ? -1 : former ? 0 : 1;
  return { total: Math.max(0, total + change), counts: next, myReaction: takenBack ? null : kind };
}

/** Up to three kinds, the most frequent first. */
export const topReactions = (counts: PostReactions['counts']) =>
  REACTIONS.filter(({ key }) => counts[key] > 0)
    .sort((a, b) => counts[b.key] - counts[a.key])
    .slice(0, 3);
