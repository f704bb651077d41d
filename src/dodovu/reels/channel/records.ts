import * as v from 'valibot';
import { id, text } from '#/core/net/schemas';
import type { DeliveredAd } from '#/dodovu/feed/adDelivery';

export const ListedVideo = v.object({ _id: id, url: text, title: text, description: text, bannerImage: text });

/** One long video. Its ad is chosen on this phone, for the whole list at once. */
export type ChannelVideo = v.InferOutput<typeof ListedVideo> & { inStreamAd?: DeliveredAd | null };
