import { useServerData } from '#/core/useServerData';
import { jobsApi } from './jobsApi';

/** For the screens of somebody signed in. */
export const useJobCategories = () =>
  useServerData({ name: ['jobCategories'], load: (signal) => jobsApi.categories(signal) });
