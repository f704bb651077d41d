import { categories } from '../../localserver/jobs/seed';
import { portal } from '../../localserver/jobs/routes';
import type { Visits } from './visit';

export const visits: Visits = {
  JobDashboard: { presses: [['Post Job']] },
  JobCategoryall: { params: () => ({ data: categories }) },
  JobDetails: { params: (world) => ({ _id: portal(world).jobs[0]._id }) },
  JobHireDashboard: { presses: [['Technology', 'Software']] },
  CompanyJobpost: { params: () => ({ type: 'company' }) },
  CVDesign: { presses: [['Edit'], ['+ Add']] },
};
