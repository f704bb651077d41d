import type { Visits } from './visit';

export const visits: Visits = {
  CreateStorytext: {
    presses: [
      ['Done', 'Color'],
      ['Done', 'Next'],
    ],
  },
  SavedReel: { params: (world) => ({ userId: world.people[0]._id }) },
  CreateTemplate: {
    params: () => ({ id: '4', videoUrl: '/uploads/clips/jellyfish.mp4', clip: 5, durations: [5, 5, 5, 5, 5] }),
  },
};
