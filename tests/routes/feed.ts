import { posts } from '../../localserver/feed/posts';
import type { Visits } from './visit';

export const visits: Visits = {
  PostDetail: { params: (world) => ({ postId: posts(world).all[0]._id }) },
};
