import type { World } from '../../localserver/core/world';
import type { Post } from '../../localserver/feed/model';
import { posts, recordOf } from '../../localserver/feed/posts';
import { storyMusic, tracks } from '../../localserver/reels/music';
import type { Visits } from './visit';

/** The demo user's own, as the server sends them to her. */
function own(world: World, kind: Post['kind']) {
  const [me] = world.people;
  return posts(world)
    .all.filter((post) => post.kind === kind && post.author === me._id)
    .map((post) => recordOf(world, me, post));
}

export const visits: Visits = {
  ShowReel: { presses: [['Give stars']] },
  SingleReel: { params: (world) => ({ reel: own(world, 'Reel')[0] }), presses: [['Reel options']] },
  StoryViewer: {
    // A story closes the viewer when its time is up: with music it lasts longest, and a busy machine needs several.
    params: (world) => ({
      itemdata: own(world, 'Story').flatMap((story) =>
        [1, 2, 3].map((copy) => ({ ...story, _id: story._id + copy, music: storyMusic(tracks[0]._id) })),
      ),
    }),
  },
};
