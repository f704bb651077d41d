import * as v from 'valibot';
import { flag, group, id, maybeText, number, text } from '#/core/net/schemas';

/** The one uid that is known in advance; everybody else gets theirs from the channel. */
export const LIVE_HOST_UID = 1;

export const Hoster = group({ name: text, image: text, is_following: flag });

export const LiveStream = v.object({
  _id: id,
  channelName: text,
  title: text,
  thumbnail: text,
  viewers_count: number,
  coins: number,
  hoster: Hoster,
});
export type LiveStream = v.InferOutput<typeof LiveStream>;

export interface LiveMessage {
  /** Given on this phone. */
  _id: string;
  text: string;
  sender?: { _id?: string; name?: string };
  system?: boolean;
  /** A join line: the next one takes its place. */
  transient?: boolean;
  giftImageUrl?: string;
}

export const CohostRequest = v.looseObject({ _id: id, name: text });
export type CohostRequest = v.InferOutput<typeof CohostRequest>;

/** What the server tells a room. */
export const roomEvents = {
  'live-message': v.object({ text: v.string(), sender: group({ _id: maybeText, name: maybeText }) }),
  'user-joined': group({ user: group({ name: text }), role: text }),
  'viewer-count-updated': group({ viewers: number }),
  'gift-received': group({
    gift: group({ name: text, icon: text, coinCost: number }),
    sender: group({ name: text }),
    totalCoins: number,
  }),
  'gift-error': group({ message: text }),
  'cohost-request': CohostRequest,
  'cohost-approved': v.object({ _id: id }),
  'live-ended': v.unknown(),
};
export type RoomEvents = { [Name in keyof typeof roomEvents]: v.InferOutput<(typeof roomEvents)[Name]> };
