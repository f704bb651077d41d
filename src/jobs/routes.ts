import type { RouteRow } from '#/core/navigation/route';
import type { JobCategory } from './records';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      JobDashboard: undefined;
      JobCategoryall: { data: JobCategory[] };
      /** An empty text is no filter. */
      JobCategoryScreen: { slug?: string; educationtype?: string; jobtype?: string } | undefined;
      JobDetails: { _id: string };
      JobHireDashboard: undefined;
      CompanyJobpost: { type: 'company' | 'personal' };
      CVDesign: undefined;
    }
  }
}

export const routes: RouteRow[] = [
  { name: 'JobDashboard', screen: () => import('./portal/JobDashboard') },
  { name: 'JobCategoryall', screen: () => import('./portal/JobCategoryall') },
  { name: 'JobCategoryScreen', screen: () => import('./listing/JobCategoryScreen') },
  { name: 'JobDetails', screen: () => import('./listing/JobDetails') },
  { name: 'JobHireDashboard', screen: () => import('./hiring/JobHireDashboard') },
  { name: 'CompanyJobpost', screen: () => import('./hiring/CompanyJobpost'), keep: true },
  { name: 'CVDesign', screen: () => import('./cv/CVDesign'), keep: true },
];
