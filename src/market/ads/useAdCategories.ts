import { useServerData } from '#/core/useServerData';
import { fetchCategories } from './listingApi';
import type { Vertical } from './records';

export const useAdCategories = (vertical: Vertical) =>
  useServerData({ name: ['adCategories', vertical], load: (signal) => fetchCategories(vertical, signal) });
