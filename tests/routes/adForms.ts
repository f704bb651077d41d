import { adStore } from '../../localserver/market/ads';
import type { World } from '../../localserver/core/world';
import type { Visits } from './visit';

function draftOf(world: World, vertical: string) {
  const userid = world.people[0]._id;
  const ad = adStore(world).find(
    (one) => one.userid === userid && one.add_post === vertical && one.status === 'draft',
  )!;
  return { id: ad._id, userid };
}

const payment = (world: World) => ({ ...draftOf(world, 'Property'), type: 'payment' });

export const visits: Visits = {
  CreateAds: { presses: [['Property for Rent', 'Apartments for rent']] },
  CreateAdsdetails: { params: (world) => draftOf(world, 'Property'), presses: [['Change']] },
  MotorsAdsdetails: { params: (world) => draftOf(world, 'Motors') },
  PaymentScreenProperty: { params: payment, presses: [['Standard', 'Payment 8.40', 'Google Pay']] },
  PaymentScreenMotors: { params: payment },
  PaymentScreenClassified: { params: payment },
};
