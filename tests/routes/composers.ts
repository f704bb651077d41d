import type { Visits } from './visit';

export const visits: Visits = {
  CreatePost: { presses: [['Text style', 'Music'], ['Feeling/Activity'], ['Tag People']] },
  CreateStory: { presses: [['Create text story']] },
};
