import type { Visits } from './visit';

export const visits: Visits = {
  MyProfile: { presses: [['Languages'], ['Appearance'], ['Create post, story or reel']] },
};
