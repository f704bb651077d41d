import { campaignsOf } from '../../localserver/pro/campaigns';
import { posts } from '../../localserver/feed/posts';
import type { Visits } from './visit';

const creator = 'luca@plendi.example';

export const visits: Visits = {
  AdsCreateCampaign: {
    params(world) {
      const { _id, caption, media } = posts(world).all.find(
        ({ author, kind }) => author === world.people[0]._id && kind === 'Post',
      )!;
      return { content: { _id, type: 'POST', caption, media } };
    },
    presses: [Array(9).fill('Continue')],
  },
  AdsManager: { presses: [['Insights', 'Billing']] },
  AdsCampaignDetail: { params: (world) => ({ campaignId: campaignsOf(world)[0]._id }) },
  ProfessionalAccount: { presses: [['Business']] },
  ProfessionalDashboard: { as: creator },
  CreatorPartner: { as: creator },
};
