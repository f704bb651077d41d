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

export const routes: RouteRow[] = [
  { name: 'ProfessionalAccount', screen: () => import('./account/ProfessionalAccount'), bar: true, keep: true },
  { name: 'ProfessionalDashboard', screen: () => import('./dashboard/ProfessionalDashboard'), bar: true },
  { name: 'RequestVerification', screen: () => import('./badge/RequestVerification'), bar: true, keep: true },
  { name: 'CreatorPartner', screen: () => import('./partner/CreatorPartner'), bar: true, keep: true },
  { name: 'AdsManager', screen: () => import('./manager/AdsManager'), bar: true },
  { name: 'AdsCreateCampaign', screen: () => import('./campaign/CreateCampaign'), keep: true },
  { name: 'AdsBilling', screen: () => import('./billing/AdsBilling'), bar: true, keep: true },
  { name: 'AdsCampaignDetail', screen: () => import('./manager/CampaignDetail'), bar: true, id: 'campaignId' },
];
