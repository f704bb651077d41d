import { streams } from '../../localserver/live/streams';
import type { Visits } from './visit';

export const visits: Visits = {
  InteractiveRoom: {
    params(world) {
      // The longest name, and a stage with one seat left.
      const stream = streams(world)[3];
      stream.clips = ['night-fireworks', 'karak-steam', 'ginger-cat', 'waves', 'campfire'];
      const { name, image } = world.person(stream.hostId)!;
      const hosterinfo = { _id: stream._id, hoster: { name, image } };
      return { channelName: stream.channelName, userid: world.people[0]._id, hosterinfo };
    },
    presses: [['Emojis', 'Request']],
  },
};
