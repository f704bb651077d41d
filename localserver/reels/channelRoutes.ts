import { text, withInput } from '../core/input';
import { type OpenRoutes, pageOf } from '../core/request';
import { channelVideos } from './channel';
import { matching } from './searching';

export const openRoutes: OpenRoutes = {
  'GET /apis/yuvideo/getvideo': withInput({ title: text(500) }, ({ input, query, headers }) => {
    const found = input.title ? matching(channelVideos, input.title, ({ title }) => title) : channelVideos;
    const { rows, totalPages } = pageOf(found, query, 10);
    // The player gets the address as it stands, so it names the host that the caller has reached.
    return {
      videos: rows.map(({ path, ...video }) => ({ ...video, url: `http://${headers.host}${path}` })),
      totalPages,
    };
  }),
};
