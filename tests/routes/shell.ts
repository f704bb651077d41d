import type { Visits } from './visit';

export const visits: Visits = {
  HomeScreen: { presses: [['Job']] },
  Details: { params: () => ({ itemId: '42' }) },
};
