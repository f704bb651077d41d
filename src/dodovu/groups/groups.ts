import * as v from 'valibot';
import { compact } from '#/core/compact';
import { ownWords, serverMessage } from '#/core/net/errors';
import { HttpError, isDropped } from '#/core/net/http';
import { flag, maybe, maybeText, number, numeric } from '#/core/net/schemas';
import { alert } from '#/core/tell';
import { countOf, Post } from '#/dodovu/feed/records';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';
import { type DodovuGroup, type GroupPost, GroupRole, type GroupVisibility } from './records';

export const VISIBILITY: Record<GroupVisibility, { icon: IconName; label: string; about: string }> = {
  public: { icon: 'earth', label: 'Public group', about: "Anyone can see who's in the group and what they post." },
  private: {
    icon: 'lock-closed',
    label: 'Private group',
    about: "Only members can see who's in the group and what they post.",
  },
  secret: {
    icon: 'eye-off',
    label: 'Hidden group',
    about: 'Only members can find this group, see who is in it and what they post.',
  },
};

export const ROLE_LABEL: Partial<Record<GroupRole, string>> = {
  owner: 'Admin',
  admin: 'Admin',
  moderator: 'Moderator',
};

const ROLE_RANK: Record<GroupRole, number> = { owner: 4, admin: 3, moderator: 2, member: 1 };

/** Staff act only on those of a lower rank. */
export const rankOf = (role?: GroupRole) => (role ? ROLE_RANK[role] : 0);

/** The owner first; equal ranks keep their order. */
export const byRank = <Row extends { role?: GroupRole }>(rows: Row[]) =>
  [...rows].sort((a, b) => rankOf(b.role) - rankOf(a.role));

export const isStaff = (group?: Pick<DodovuGroup, 'myRole'>) => rankOf(group?.myRole) >= ROLE_RANK.moderator;
export const isAdmin = (group?: Pick<DodovuGroup, 'myRole'>) => rankOf(group?.myRole) >= ROLE_RANK.admin;

export const formatCount = (value: unknown) => compact(Number(value) || 0).replace('.0', '');

export const membersLabel = (count: unknown) =>
  Number(count) === 1 ? t('1 member') : t('{{n}} members', { n: formatCount(count) });

/** The server's words about a failure, else its own where they are meant for people, else the fallback. */
export function groupError(error: unknown, fallback = 'Something went wrong. Please try again.') {
  const refused = error instanceof HttpError && error.status;
  return serverMessage(error, (!refused && ownWords(error)) || fallback);
}

/** The title above "Try again", for a list that failed to load. */
export const loadError = (error: unknown) => groupError(error, "Couldn't load this");

/** For `useAction` and `catch`: says under this title why something failed. */
export const alertAs = (title: string) => (error: unknown) => {
  if (!isDropped(error)) alert(title, groupError(error));
};

const counts = v.fallback(v.record(v.string(), number), {});
const GroupFields = v.object({
  groupPinned: flag,
  authorRole: maybe(GroupRole),
  myReaction: maybeText,
  // A tally, or only its counts.
  reactions: v.union([
    v.object({ total: numeric, counts, myReaction: maybeText }),
    v.pipe(
      v.optional(counts, {}),
      v.transform((bare) => ({ counts: bare, myReaction: undefined })),
    ),
  ]),
});

/** Reads a post of a group, or one of the same shape, into what the post card draws. */
export const CardPost = v.pipe(
  v.unknown(),
  v.check((sent) => v.is(Post, sent)),
  v.transform(toCardPost),
);

export function toCardPost(sent: unknown): GroupPost {
  const post = v.parse(Post, sent);
  const { reactions, myReaction, ...fields } = v.parse(GroupFields, { reactions: undefined, ...(sent as object) });
  return {
    ...post,
    ...fields,
    videoUrl: post.media?.flatMap(({ type = 'image', url }) => (type === 'image' && url ? url : [])),
    reactions: {
      total: countOf(post.likes),
      counts: reactions.counts,
      myReaction: myReaction ?? reactions.myReaction ?? null,
    },
  };
}

const TINTS = ['#1877F2', '#31A24C', '#F5533D', '#8E44AD', '#F7B928', '#0FA3B1'];

/** The colour of a group without a cover: the same for a name on every phone. */
export const tintFor = (name = '') =>
  TINTS[[...name].reduce((sum, character) => sum + character.charCodeAt(0), 0) % TINTS.length];
