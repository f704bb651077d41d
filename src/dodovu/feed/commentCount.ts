import { publishInteraction, readInteraction, useInteraction } from '#/core/session/interactions';
import { countOf, type DodovuPost } from './records';

type ViewerId = string | null | undefined;

/** How many comments a post has, the same on every card of it once the viewer has written or deleted one. */
export const useCommentCount = (viewerId: ViewerId, post: DodovuPost) =>
  useInteraction(viewerId, 'comments', post._id) ?? countOf(post.comments);

export function changeCommentCount(viewerId: ViewerId, post: DodovuPost, by: 1 | -1) {
  const count = readInteraction(viewerId, 'comments', post._id) ?? countOf(post.comments);
  publishInteraction(viewerId, 'comments', post._id, Math.max(0, count + by));
}
