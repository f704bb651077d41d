import * as v from 'valibot';
import { flag, id, maybe, maybeNumber, maybeText, number, numeric, rowsOf, text } from '#/core/net/schemas';
import type { FollowState, PostReactions } from '#/core/session/interactions';

/** Somebody named in a post or a comment. */
export interface NamedPerson {
  _id: string;
  name: string;
  image?: string | null;
  handle?: string;
}

export interface PostMedia {
  type?: string | null;
  url?: string | null;
  uri?: string | null;
  thumbnail?: string | null;
  /** Seconds. */
  duration?: number;
  width?: number | null;
  height?: number | null;
}

/** Why the server showed this item here; travels with every report of what was seen. */
export interface FeedContext {
  impressionId: string;
  contentId: string;
  surface: 'timeline' | 'reels';
  [field: string]: unknown;
}

/** Some addresses send a number, others the list of what is counted. */
type Count = number | unknown[];
export const countOf = (value: Count | undefined) => (Array.isArray(value) ? value.length : (value ?? 0));

/** A post, reel or story, wherever it comes from. Only the feed's own pages are sure to carry every field. */
export interface DodovuPost {
  _id: string;
  posttype?: string;
  /** The text that its author wrote. */
  videoTitle?: string;
  caption?: string;
  language?: string | null;
  /** A post's media addresses in order; a reel's only one. */
  videoUrl?: (string | null)[] | string | PostMedia | null;
  media?: PostMedia[];
  /** The author's id; in a shared post the author. */
  username?: string | NamedPerson;
  userInfo?: { userid?: string; name?: string; image?: string | null; verifiedBadge?: boolean; accountType?: string };
  /** When it was published. */
  xtime?: string | null;
  likes?: Count;
  comments?: Count;
  shares?: Count;
  views?: number;
  reactions?: PostReactions;
  liked?: boolean;
  saved?: boolean;
  isOwner?: boolean;
  followStatus?: string;
  /** For whom `liked`, `saved`, `isOwner`, `followStatus` and the reaction hold. */
  viewer?: string;
  /** Written on this phone since the post was loaded. */
  commentsdetails?: unknown[];
  feeling?: { label?: string; emoji?: string };
  taggedUsers?: NamedPerson[];
  mentionedUsers?: NamedPerson[];
  place?: { name?: string; city?: string; country?: string; lng?: number; lat?: number };
  /** A place in the author's own words. */
  location?: string;
  audience?: string;
  /** The group that it was posted in, where the server says so. */
  groupId?: string;
  poll?: unknown;
  xbackgroundcolor?: string[] | string;
  xfontstyle?: string;
  xfontsize?: number;
  xtextalign?: string;
  textoverlays?: unknown[];
  emojioverlays?: unknown[];
  captions?: { status?: string; segments?: { start: number; end: number; text: string }[] };
  sound?: unknown;
  videosound?: string;
  thumbnail?: string | null;
  bannerImage?: string | null;
  stars?: number;
  /** A repost. */
  isShare?: boolean;
  sharepost?: { originalPost?: DodovuPost }[];
  _feed?: FeedContext | null;
}

const LONGEST_NAME = 100;

/** Somebody's name. An endless one is cut here: within a sentence no line limit holds it. */
export const personName = v.pipe(
  text,
  // Not between the halves of an emoji.
  v.transform((name) =>
    name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME).replace(/[\ud800-\udbff]$/, '')}…` : name,
  ),
);

export const Person = v.looseObject({ _id: id, name: personName, image: maybeText, handle: maybeText });

export const Reactions = v.object({
  total: numeric,
  counts: v.fallback(v.record(v.string(), number), {}),
  myReaction: v.fallback(v.nullable(v.string()), null),
});

/** When a post was published. Only a missing time means just now: one that can't be read is none. */
export const publishedAt = v.optional(v.fallback(v.nullable(v.string()), null));

/** What a post carries in the same form wherever it comes from. */
export const postDetails = {
  feeling: maybe(v.looseObject({ label: maybeText, emoji: maybeText })),
  taggedUsers: rowsOf(Person),
  mentionedUsers: rowsOf(Person),
  place: maybe(
    v.looseObject({ name: maybeText, city: maybeText, country: maybeText, lng: maybeNumber, lat: maybeNumber }),
  ),
  captions: maybe(
    v.looseObject({ status: maybeText, segments: rowsOf(v.looseObject({ start: number, end: number, text })) }),
  ),
};

export const mediumDetails = { type: maybeText, url: maybeText, width: maybeNumber, height: maybeNumber };

export const backgroundColors = maybe(v.union([v.string(), v.array(v.string())]));

const Medium = v.looseObject({ ...mediumDetails, uri: maybeText, thumbnail: maybeText, duration: maybeNumber });

/** Older records list media where newer ones list their addresses. */
const listedAddress = v.fallback(
  v.union([
    v.string(),
    v.pipe(
      Medium,
      v.transform(({ url, uri }): string | null => url || uri || null),
    ),
  ]),
  null,
);

const count = maybe(v.union([v.array(v.unknown()), maybeNumber]));

/** Reads a post as every address but the ranked feeds sends it. What isn't listed stays as it came. */
export const Post: v.GenericSchema<unknown, DodovuPost> = v.looseObject({
  ...postDetails,
  _id: id,
  videoTitle: maybeText,
  caption: maybeText,
  language: maybeText,
  videoUrl: maybe(v.union([v.string(), v.array(listedAddress), Medium])),
  media: rowsOf(Medium),
  username: maybe(v.union([v.string(), v.looseObject({ ...Person.entries, _id: text })])),
  userInfo: maybe(v.looseObject({ userid: maybeText, name: personName, image: maybeText, verifiedBadge: flag })),
  xtime: publishedAt,
  likes: count,
  comments: count,
  shares: count,
  views: maybeNumber,
  stars: maybeNumber,
  reactions: maybe(Reactions),
  location: maybeText,
  xbackgroundcolor: backgroundColors,
  xfontsize: maybeNumber,
  sharepost: rowsOf(v.looseObject({ originalPost: maybe(v.lazy(() => Post)) })),
});

/** One author's current stories. */
export interface StoryRing {
  user: NamedPerson;
  isMine: boolean;
  /** How many the viewer hasn't seen. */
  unseen: number;
  items: DodovuPost[];
}

export type { FollowState, PostReactions };
