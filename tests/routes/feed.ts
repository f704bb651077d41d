import { posts } from '../../localserver/feed/posts';
import type { Visits } from './visit';

export const visits: Visits = {
  HomeDodovu: { presses: [['Comment'], ['Share'], ['Post options', 'Report'], ['hold:Like']] },
  PostDetail: {
    params: (world) => ({ postId: posts(world).all.find((post) => post.comments.length > 60)!._id }),
    presses: [['Comment'], ['Photo 1'], ['Post options', 'Save post']],
  },
};
