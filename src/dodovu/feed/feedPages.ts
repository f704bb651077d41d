import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { rowsOf } from '#/core/net/schemas';
import { mediaAddress } from './post/mediaAddress';
import type { DodovuPost, FeedContext } from './records';

const text = v.nullish(v.string(), '');
const number = v.nullish(v.number(), 0);
const flag = v.nullish(v.boolean(), false);
const people = v.nullish(rowsOf(v.looseObject({ _id: v.string(), name: text })), []);
const whatever = v.nullish(v.any(), undefined);

const Medium = v.looseObject({
  url: v.nullish(v.string()),
  thumbnailUrl: v.nullish(v.string()),
  durationMs: v.nullish(v.number()),
  type: v.nullish(v.string(), undefined),
  width: v.nullish(v.number(), undefined),
  height: v.nullish(v.number(), undefined),
});

const Presentation = v.looseObject({
  feeling: whatever,
  taggedUsers: people,
  mentionedUsers: people,
  place: whatever,
  poll: whatever,
  background: v.nullish(v.looseObject({ color: whatever, font: whatever, size: whatever, align: whatever }), {}),
  overlays: v.nullish(
    v.looseObject({ text: v.nullish(v.array(v.any()), []), emoji: v.nullish(v.array(v.any()), []) }),
    {},
  ),
  captions: whatever,
  sound: whatever,
  videoSound: whatever,
});

/** One item of a feed, as the server ranks it. One without author, counts or viewer fails its page. */
const FeedCard = v.looseObject({
  id: v.string(),
  kind: text,
  caption: text,
  language: v.nullish(v.string()),
  media: v.nullish(v.array(Medium), []),
  author: v.looseObject({
    id: v.string(),
    name: text,
    avatarUrl: v.nullish(v.string()),
    verified: flag,
    accountType: text,
  }),
  publishedAt: v.nullish(v.string()),
  counts: v.looseObject({ reactions: number, comments: number, shares: number, views: number }),
  reactionCounts: v.nullish(v.record(v.string(), v.number()), {}),
  viewer: v.looseObject({ reaction: v.nullish(v.string()), saved: flag, isOwner: flag, followsAuthor: flag }),
  presentation: v.nullish(Presentation, {}),
  sharedPost: v.nullish(v.looseObject({ card: v.nullish(v.any()) })),
  recommendation: v.nullish(v.looseObject({})),
});
type FeedCard = v.InferOutput<typeof FeedCard>;

const Page = v.looseObject({
  items: v.array(FeedCard),
  nextCursor: v.nullish(v.any(), null),
  hasMore: flag,
  requestId: whatever,
  sessionId: whatever,
  rankerVersion: whatever,
});

export interface FeedPage {
  items: DodovuPost[];
  /** Handed back to the server for the next page; nothing else is known about it. */
  nextCursor: unknown;
  hasMore: boolean;
  requestId?: unknown;
  sessionId?: unknown;
  rankerVersion?: unknown;
}

type RankedPage = Pick<FeedPage, 'requestId' | 'sessionId' | 'rankerVersion'>;

function contextOf(card: FeedCard, page: RankedPage): FeedContext | null {
  if (!card.recommendation) return null;
  const { requestId, sessionId, rankerVersion } = page;
  const surface = card.kind === 'reel' ? 'reels' : 'timeline';
  return {
    ...card.recommendation,
    contentId: card.id,
    requestId,
    sessionId,
    rankerVersion,
    surface,
  } as unknown as FeedContext;
}

function sharedBy(card: FeedCard, page: RankedPage, viewer: string): DodovuPost['sharepost'] {
  if (!card.sharedPost?.card) return [];
  const shared = v.parse(FeedCard, card.sharedPost.card);
  const { id, name, avatarUrl } = shared.author;
  return [
    {
      originalPost: {
        ...adaptFeedCard(shared, page, viewer),
        username: { _id: id, name, image: mediaAddress(avatarUrl) },
      },
    },
  ];
}

/** The feed's card as the record that every screen draws. */
export function adaptFeedCard(card: FeedCard, page: RankedPage, viewer: string): DodovuPost {
  const { author, counts, presentation } = card;
  const { background, overlays } = presentation;
  const isReel = card.kind === 'reel';
  const media = card.media.map((item) => ({
    ...item,
    url: mediaAddress(item.url),
    thumbnail: mediaAddress(item.thumbnailUrl),
    ...(typeof item.durationMs === 'number' && { duration: item.durationMs / 1000 }),
  }));
  return {
    _id: card.id,
    posttype: isReel ? 'Reel' : 'Post',
    videoTitle: card.caption,
    language: card.language || null,
    videoUrl: isReel ? media[0]?.url : media.map((item) => item.url),
    media,
    username: author.id,
    userInfo: {
      userid: author.id,
      name: author.name,
      image: mediaAddress(author.avatarUrl),
      verifiedBadge: author.verified,
      accountType: author.accountType,
    },
    xtime: card.publishedAt ?? undefined,
    likes: counts.reactions,
    comments: counts.comments,
    shares: counts.shares,
    views: counts.views,
    reactions: { total: counts.reactions, counts: card.reactionCounts, myReaction: card.viewer.reaction ?? null },
    liked: !!card.viewer.reaction,
    saved: card.viewer.saved,
    isOwner: card.viewer.isOwner,
    followStatus: card.viewer.followsAuthor ? 'follow' : 'not follow',
    viewer,
    commentsdetails: [],
    feeling: presentation.feeling,
    taggedUsers: presentation.taggedUsers,
    mentionedUsers: presentation.mentionedUsers,
    place: presentation.place,
    poll: presentation.poll,
    xbackgroundcolor: background.color,
    xfontstyle: background.font,
    xfontsize: background.size,
    xtextalign: background.align,
    textoverlays: overlays.text,
    emojioverlays: overlays.emoji,
    captions: presentation.captions,
    sound: presentation.sound || undefined,
    videosound: presentation.videoSound,
    sharepost: sharedBy(card, page, viewer),
    _feed: contextOf(card, page),
  };
}

/** One page of a feed. Fails as a whole; a 410 says that the cursor has expired. */
export async function fetchFeedPage(
  surface: 'timeline' | 'reels',
  cursor: unknown,
  viewer: string,
  signal?: AbortSignal,
): Promise<FeedPage> {
  const params = { limit: 10, ...(cursor ? { cursor: String(cursor) } : {}) };
  const { data } = await apiClient.get(apiPath`/apis/feed/${surface}`, { params, signal });
  const page = v.parse(Page, data);
  return { ...page, items: page.items.map((card) => adaptFeedCard(card, page, viewer)) };
}
