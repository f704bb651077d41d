import { asMyself, type Routes } from '../core/request';
import { feedOf, recordOf } from '../feed/posts';

export const routes: Routes = asMyself(
  {
    'GET /apis/reel/getReelFeed': ({ world, me, query }) => {
      const reels = feedOf(world, me, 'Reel');
      const limit = Number(query.limit) || 10;
      const start = ((Number(query.page) || 1) - 1) * limit;
      return {
        reels: reels.slice(start, start + limit).map((post) => recordOf(world, me, post)),
        total: reels.length,
      };
    },
  },
  'userid',
);
