import { refuse, type Routes } from '../core/request';
import { streams } from './streams';

export const routes: Routes = {
  'GET /apis/live/streams/:id': ({ world, me, params }) => {
    const stream = streams(world).find((one) => one._id === params.id);
    const host = world.person(stream?.hostId);
    if (!stream || !host || host.hidden) refuse(404, 'This broadcast is no longer available');
    const { banned, hostId, ...shown } = stream;
    return {
      stream: {
        ...shown,
        iAmBanned: banned.has(me._id),
        isHost: hostId === me._id,
        host: { _id: host._id, name: host.name, image: host.image },
      },
    };
  },
};
