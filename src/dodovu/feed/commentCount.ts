import { interactionsSoFar, publishInteraction, readInteraction, useInteraction } from '#/core/session/interactions';
import { countOf, type DodovuPost } from './records';

type ViewerId = string | null | undefined;

/** How many comments a post has, the same on every card of it once the viewer has written or deleted one. */
export const useCommentCount = (viewerId: ViewerId, post: DodovuPost) =>
  useInteraction(viewerId, 'comments', post._id) ?? countOf(post.comments);

export function changeCommentCount(viewerId: ViewerId, post: DodovuPost, by: 1 | -1) {
  const count = readInteraction(viewerId, 'comments', post._id) ?? countOf(post.comments);
  publishInteraction(viewerId, 'comments', post._id, Math.max(0, count + by));
}

/**
 * Others comment as well: a post that was just loaded knows better than what was counted here. Call this before asking the
 * server: what the viewer has written since isn't in its answer.
 */
export function followServerCount(viewerId: ViewerId) {
  const earlier = interactionsSoFar();
  return (post: DodovuPost) => {
    if (earlier(viewerId, 'comments', post._id) !== undefined)
      publishInteraction(viewerId, 'comments', post._id, countOf(post.comments));
  };
}
