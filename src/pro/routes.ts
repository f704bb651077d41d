import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ProfessionalAccount: undefined;
      ProfessionalDashboard: undefined;
      RequestVerification: undefined;
      CreatorPartner: undefined;
      AdsManager: undefined;
      AdsCreateCampaign:
        { content?: { _id: string; type: 'POST' | 'REEL'; caption: string; media: unknown[] } } | undefined;
      /** `resume`: the wizard waits for the money, and sends its ad when this screen closes. */
      AdsBilling: { resume?: boolean } | undefined;
      AdsCampaignDetail: { campaignId: string };
    }
  }
}

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'ProfessionalAccount', screen: placeholder, bar: true },
  { name: 'ProfessionalDashboard', screen: placeholder, bar: true },
  { name: 'RequestVerification', screen: placeholder, bar: true },
  { name: 'CreatorPartner', screen: placeholder, bar: true },
  { name: 'AdsManager', screen: placeholder, bar: true },
  { name: 'AdsCreateCampaign', screen: placeholder },
  { name: 'AdsBilling', screen: placeholder, bar: true },
  { name: 'AdsCampaignDetail', screen: placeholder, bar: true },
];
