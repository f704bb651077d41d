/*
 * Shows a person's coins, lists the packages for sale and turns a purchase into coins. The
 * purchase is looked up by its token, and `creditedTo` on it records who has had the coins.
 */
import { id, secret, withInput } from '../core/input';
import { asMyself, refuse, type Routes } from '../core/request';
import { coinsOf } from '../reels/coins';
import { packages, store } from './store';

export const routes: Routes = asMyself(
  {
    'GET /apis/live/list-Depost': ({ me }) => ({
      userdata: { name: me.name, coins: coinsOf(me), referralCode: `PL${me._id.slice(-6).toUpperCase()}` },
    }),

    'GET /apis/monetisation/iap/products': () => ({
      products: packages.map(({ _id, coins, productId }) => ({
        _id,
        coins,
        googleProductId: productId,
        appleProductId: productId,
      })),
      billing: { google: true, apple: true },
    }),

    'POST /apis/monetisation/iap/verify': withInput(
      { productId: id, purchaseToken: secret },
      ({ world, me, input: { productId, purchaseToken } }) => {
        const purchase = store(world).purchases.find((one) => one.purchaseToken === purchaseToken);
        const coinsAdded = packages.find((one) => one.productId === productId)?.coins;
        // A token counts only with the product it was bought for. This also refuses an unknown
        // token, so `purchase` exists from here on.
        if (!coinsAdded || purchase?.productId !== productId) refuse(400, 'The store knows no such purchase');
        if (purchase.creditedTo === me._id) refuse(409, 'Already credited', { coinsAdded, coins: coinsOf(me) });
        if (purchase.creditedTo) refuse(410, 'This purchase was credited to another account');
        // Nothing is awaited between the checks and this mark, so two requests at once can't both
        // be credited.
        purchase.creditedTo = me._id;
        me.coins = coinsOf(me) + coinsAdded;
        return { success: true, coinsAdded, coins: coinsOf(me) };
      },
    ),
  },
  'userid',
);
