import * as v from 'valibot';
import { rowsOf } from '#/core/net/schemas';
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
  videoUrl?: (string | null)[] | string | null;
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
  poll?: unknown;
  xbackgroundcolor?: string[] | string;
  xfontstyle?: string;
  xfontsize?: number | string;
  xtextalign?: string;
  textoverlays?: unknown[];
  emojioverlays?: unknown[];
  captions?: { status?: string; segments?: { start: number; end: number; text: string }[] };
  sound?: unknown;
  videosound?: string;
  thumbnail?: string | null;
  bannerImage?: string | null;
  stars?: number;
  sharepost?: { originalPost?: DodovuPost }[];
  _feed?: FeedContext | null;
}

/** What is null, or of an unexpected kind, counts as missing: the rest of the post is still worth showing. */
const maybe = <Schema extends v.GenericSchema>(schema: Schema) => v.fallback(v.optional(schema), undefined);
const text = maybe(v.string());
const count = maybe(v.union([v.number(), v.array(v.unknown())]));
const people = rowsOf(v.looseObject({ _id: v.string(), name: v.fallback(v.string(), ''), image: text, handle: text }));

/** Reads a post as every address but the ranked feeds sends it. What isn't listed stays as it came. */
export const Post = v.looseObject({
  _id: v.string(),
  videoTitle: text,
  caption: text,
  language: text,
  videoUrl: maybe(v.union([v.string(), v.array(v.nullable(v.string()))])),
  media: rowsOf(v.looseObject({})),
  userInfo: maybe(v.looseObject({ userid: text, name: text, image: text })),
  likes: count,
  comments: count,
  shares: count,
  reactions: maybe(
    v.object({
      total: v.number(),
      counts: v.fallback(v.record(v.string(), v.number()), {}),
      myReaction: v.fallback(v.nullable(v.string()), null),
    }),
  ),
  feeling: maybe(v.looseObject({ label: text, emoji: text })),
  taggedUsers: people,
  mentionedUsers: people,
  place: maybe(v.looseObject({ name: text })),
  location: text,
  xbackgroundcolor: maybe(v.union([v.string(), v.array(v.string())])),
  sharepost: rowsOf(v.looseObject({ originalPost: maybe(v.lazy((): v.GenericSchema<unknown, DodovuPost> => Post)) })),
}) as v.GenericSchema<unknown, DodovuPost>;

/** One author's current stories. */
export interface StoryRing {
  user: NamedPerson;
  isMine: boolean;
  /** How many the viewer hasn't seen. */
  unseen: number;
  items: DodovuPost[];
}

export type { FollowState, PostReactions };
