import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      JobDashboard: object | undefined;
      JobCategoryall: object | undefined;
      JobCategoryScreen: object | undefined;
      JobDetails: object | undefined;
      JobHireDashboard: object | undefined;
      CompanyJobpost: object | undefined;
      CVDesign: object | undefined;
    }
  }
}

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'JobDashboard', screen: placeholder },
  { name: 'JobCategoryall', screen: placeholder },
  { name: 'JobCategoryScreen', screen: placeholder },
  { name: 'JobDetails', screen: placeholder },
  { name: 'JobHireDashboard', screen: placeholder },
  { name: 'CompanyJobpost', screen: placeholder },
  { name: 'CVDesign', screen: placeholder },
];
