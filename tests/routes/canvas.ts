import type { Visits } from './visit';

export const visits: Visits = {
  NewReelcamera: { params: () => ({ musictype: 'yes' }), presses: [['Close music']] },
  CreateStorymusic: {
    presses: [
      ['Close music', 'Stickers', 'Sticker 1', 'Filters'],
      ['Close music', 'Text', 'Color'],
    ],
  },
};
