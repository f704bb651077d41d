import { newId } from '../core/world';
import type { Audience } from '../profile/relations';

export const reactionKinds = ['like', 'love', 'haha', 'wow', 'sad', 'angry'] as const;
export type ReactionKind = (typeof reactionKinds)[number];
export type Tally = Partial<Record<ReactionKind, number>>;

export const feelings: Record<string, string> = {
  happy: '😊',
  loved: '🥰',
  excited: '🤩',
  grateful: '🙏',
  blessed: '😇',
  proud: '😌',
  relaxed: '😎',
  motivated: '💪',
  funny: '😂',
  hungry: '😋',
  tired: '😴',
  sad: '😢',
  angry: '😠',
  sick: '🤒',
  thoughtful: '🤔',
  celebrating: '🎉',
};

export interface Medium {
  type: 'image' | 'video';
  url: string;
  thumbnail?: string;
  width?: number;
  height?: number;
  /** In seconds. */
  duration?: number;
}

export interface Place {
  name: string;
  city?: string;
  country?: string;
  lng?: number;
  lat?: number;
}

export interface Poll {
  question: string;
  options: { id: string; text: string; others: number }[];
  votes: Map<string, string>;
  closed: boolean;
}

export interface Comment {
  _id: string;
  author: string;
  message: string;
  language?: string;
  at: number;
  /** The top-level comment whose thread holds this one, and who is answered. */
  parentId?: string;
  replyTo?: string;
  likes: Set<string>;
  /** Likes of people outside this small world. */
  otherLikes: number;
  deleted?: boolean;
  legacy?: boolean;
}

export interface Post {
  _id: string;
  kind: 'Post' | 'Reel' | 'Story';
  author: string;
  caption: string;
  language?: string;
  media: Medium[];
  at: number;
  audience?: Exclude<Audience, 'everyone' | 'nobody'> | 'onlyMe';
  feeling?: string;
  tagged: string[];
  place?: Place;
  location?: string;
  poll?: Poll;
  background?: { color: string; font?: string; size?: string; align?: string };
  overlays?: { text?: unknown[]; emoji?: unknown[] };
  effects?: { filterName: string };
  music?: object;
  /** What is said in a reel, with the seconds of each line. */
  captions?: { status: string; segments: { start: number; end: number; text: string }[] };
  /** The coins of all gifts that a reel has got. */
  stars?: number;
  sound?: unknown;
  videoSound?: string;
  /** The post that this one shares. */
  original?: string;
  draft?: boolean;
  /** The group that it was posted in, which decides who sees it. A pending one waits for approval. */
  group?: { id: string; pending?: boolean; pinnedAt?: number };
  reactions: Map<string, ReactionKind>;
  /** Reactions of people outside this small world. */
  otherReactions: Tally;
  comments: Comment[];
  shares: number;
  views: number;
  /** Who has seen it, and when. */
  viewers: Map<string, number>;
}

export const STORY_TIME = 24 * 3_600_000;

export const blankPost = (author: string, kind: Post['kind'] = 'Post'): Post => ({
  _id: newId(),
  kind,
  author,
  caption: '',
  media: [],
  at: Date.now(),
  tagged: [],
  reactions: new Map(),
  otherReactions: {},
  comments: [],
  shares: 0,
  views: 0,
  viewers: new Map(),
});

const scripts: [RegExp, string][] = [
  [/\p{Script=Arabic}/u, 'ar'],
  [/\p{Script=Devanagari}/u, 'hi'],
  [/\p{Script=Bengali}/u, 'bn'],
  [/\p{Script=Cyrillic}/u, 'ru'],
  [/\p{L}/u, 'en'],
];
export const languageOf = (text: string) => scripts.find(([script]) => script.test(text))?.[1];

export const hashtagsOf = (text: string) => [
  ...new Set([...text.matchAll(/#([\p{L}\p{N}_.]+)/gu)].map(([, tag]) => tag.toLowerCase())),
];
