import { id, withInput } from '../core/input';
import { refuse, type Routes, type SignedCall } from '../core/request';
import { userPreview } from '../core/world';
import { findable, relations } from '../profile/relations';
import { type Ad, adsPage, adStore, liveAds } from './ads';
import type { Vertical } from './categories';

function ownAds({ world, me, params, query }: SignedCall, fits: (ad: Ad) => boolean) {
  if (params.userId !== me._id) refuse(403, 'You can only do this for your own account');
  return adsPage(
    world,
    adStore(world).filter((ad) => ad.userid === me._id && fits(ad)),
    query,
  );
}

/** With a `status` the vertical's ads in that state; without one, everything that the user ever posted. */
const drafts = (vertical: Vertical) => (call: SignedCall) =>
  ownAds(call, (ad) => !call.query.status || (ad.status === call.query.status && ad.add_post === vertical));

export const routes: Routes = {
  'GET /apis/auth/get-userinfo-id': withInput({ userid: id }, ({ world, me, input }) => {
    const seller = world.person(input.userid);
    if (!seller || !findable(world, me, [seller._id]).length) refuse(404, 'This account is not available');
    const { follows } = relations(world);
    return {
      user: {
        ...userPreview(seller),
        // The address that somebody logs in with is nobody else's business.
        email: seller.creatorProfile?.contactEmail ?? '',
        followersCount: findable(world, seller, follows.to(seller._id)).length,
        followingCount: findable(world, seller, follows.from(seller._id)).length,
      },
    };
  }),

  'GET /apis/property/myads': withInput({ userid: id }, ({ world, query, input }) =>
    adsPage(
      world,
      liveAds(world).filter((ad) => ad.userid === input.userid),
      query,
    ),
  ),

  'GET /apis/property/myown-ads/:userId/live': (call) => ownAds(call, (ad) => ad.status === 'live'),
  'GET /apis/property/draft/:userId/draft': drafts('Property'),
  'GET /apis/motors/draft/:userId/draft': drafts('Motors'),
};
