import { posts } from '../../localserver/posts';
import type { Visits } from './visit';

export const visits: Visits = {
  PostDetail: { params: (world) => ({ postId: posts(world).all[0]._id }) },
};
