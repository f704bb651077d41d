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

/** One author's current stories. */
export interface StoryRing {
  user: NamedPerson;
  isMine: boolean;
  /** How many the viewer hasn't seen. */
  unseen: number;
  items: DodovuPost[];
}

export type { FollowState, PostReactions };
