import { channelVideos } from '../../localserver/reels/channel';
import type { Visits } from './visit';

const { path, ...video } = channelVideos[13];

export const visits: Visits = {
  SearchReels: { presses: [['Karak']] },
  HashtagScreen: { params: () => ({ tag: '#Desert' }) },
  VideoDetails: { params: () => ({ video: { ...video, url: path } }) },
};
