import * as v from 'valibot';
import { id, integer, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import { feedOf, postOf, recordOf } from '../feed/posts';
import { notify } from '../shell/notifications';
import { coinsOf, spendCoins } from './coins';
import { giftOf, gifts } from './gifts';

export { seedReels as seed } from './seed';

export const routes: Routes = asMyself(
  {
    'GET /apis/reel/getReelFeed': ({ world, me, query }) => {
      const { rows, total } = pageOf(feedOf(world, me, 'Reel'), query, 10);
      return { reels: rows.map((post) => recordOf(world, me, post)), total };
    },

    'POST /apis/reel/checkliked': withInput({ id }, ({ world, me, input }) => ({
      liked: postOf(world, me, input.id).reactions.has(me._id),
    })),

    'GET /apis/live/gifts': () => ({ success: true, gifts }),

    'GET /apis/monetisation/wallet': ({ me }) => ({ success: true, coins: coinsOf(me) }),

    'POST /apis/reel/gift': withInput(
      { reelId: id, giftId: id, quantity: v.nullish(integer(1, 100), 1) },
      ({ world, me, input }) => {
        const reel = postOf(world, me, input.reelId);
        if (reel.kind !== 'Reel') refuse(400, 'Only reels take stars');
        if (reel.author === me._id) refuse(400, "You can't gift your own reel");
        const coinsSpent = giftOf(input.giftId).coinCost * input.quantity;
        const senderCoins = spendCoins(me, coinsSpent);
        reel.stars = (reel.stars ?? 0) + coinsSpent;
        const thumbnail = reel.media[0]?.thumbnail ?? reel.media[0]?.url;
        notify(world, reel.author, { type: 'post_gift', actorId: me._id, postId: reel._id, thumbnail });
        return { success: true, stars: reel.stars, coinsSpent, senderCoins };
      },
    ),
  },
  'userid',
  'username',
);
