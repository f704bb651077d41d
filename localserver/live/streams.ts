import { seedId } from '../core/people';
import { roomState } from '../core/world';

export interface Stream {
  _id: string;
  hostId: string;
  title: string;
  thumbnail: string;
  channelName: string;
  status: 'live' | 'ended';
  viewers: number;
  giftCoins: number;
  banned: Set<string>;
}

export const streams = roomState(({ people }) => {
  const seeds: [host: number, title: string, thumbnail: string, status: Stream['status'], viewers: number][] = [
    [4, 'Falcon training at sunrise', 'uploads/posts/dunes.jpg', 'live', 214],
    [6, 'Songs for a slow evening', 'uploads/posts/skyline-dusk.jpg', 'live', 1380],
    [10, 'Luqaimat, step by step', 'uploads/posts/luqaimat.jpg', 'ended', 0],
  ];
  return seeds.map(([host, title, thumbnail, status, viewers], index): Stream => ({
    _id: seedId(5, index + 1),
    hostId: people[host % people.length]._id,
    title,
    thumbnail,
    status,
    viewers,
    channelName: `live-${index + 1}`,
    giftCoins: viewers * 3,
    banned: new Set(),
  }));
});
