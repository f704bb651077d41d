import { asMyself, pageOf, type Routes } from '../core/request';
import { feedOf, recordOf } from '../feed/posts';

export const routes: Routes = asMyself(
  {
    'GET /apis/reel/getReelFeed': ({ world, me, query }) => {
      const { rows, total } = pageOf(feedOf(world, me, 'Reel'), query, 10);
      return { reels: rows.map((post) => recordOf(world, me, post)), total };
    },
  },
  'userid',
);
