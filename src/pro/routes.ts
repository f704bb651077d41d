import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ProfessionalAccount: object | undefined;
      ProfessionalDashboard: object | undefined;
      RequestVerification: object | undefined;
      CreatorPartner: object | undefined;
      AdsManager: object | undefined;
      AdsCreateCampaign: object | undefined;
      AdsBilling: object | undefined;
      AdsCampaignDetail: object | undefined;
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
