import type { Person, World } from '../core/world';
import { canSee, posts } from '../feed/posts';

/** What the viewer sees under each tab of somebody's wall, the newest first. */
export function wallOf(world: World, viewer: Person, owner: Person) {
  const seen = posts(world).all.filter(
    (post) => post.author === owner._id && !post.draft && !post.group && canSee(world, viewer, post),
  );
  const written = seen.filter((post) => post.kind === 'Post');
  return {
    posts: written,
    media: written.filter((post) => post.media.length),
    reels: seen.filter((post) => post.kind === 'Reel'),
  };
}
