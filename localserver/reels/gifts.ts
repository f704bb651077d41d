import { seedId } from '../core/people';
import { refuse } from '../core/request';

const prices = { Rose: 1, Karak: 5, Heart: 10, Balloon: 20, Lantern: 50, Pearl: 100, Crown: 200, Diamond: 500 };

/** What can be sent to a reel or a broadcast, the cheapest first. `tools/make-media.ts` draws the pictures. */
export const gifts = Object.entries(prices).map(([name, coinCost], index) => ({
  _id: seedId(0x71, index + 1),
  name,
  icon: `uploads/gifts/${name.toLowerCase()}.png`,
  coinCost,
}));

export const giftOf = (id: string) =>
  gifts.find((gift) => gift._id === id) ?? refuse(404, 'This gift is no longer available');
