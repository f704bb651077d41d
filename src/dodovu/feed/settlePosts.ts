import { interactionsSoFar, publishInteraction, readInteraction } from '#/core/session/interactions';
import { settleRequests } from '#/dodovu/profile/follow';
import type { DodovuPost, PostReactions } from './records';

/** Tallies that came with a post, not as the answer to what the viewer did here. */
const loaded = new WeakSet<PostReactions>();

/** Not every answer has the viewer's own reaction in it, and one from before it lacks it, too. */
function knowsViewer({ reactions, posttype, viewer }: DodovuPost, viewerId: string, held?: PostReactions) {
  const isForViewer = viewer === viewerId;
  // An older reel is asked for its like when it is opened.
  if (!held) return posttype !== 'Reel' || isForViewer;
  return held.myReaction === reactions?.myReaction || (loaded.has(held) && (isForViewer || !!reactions?.myReaction));
}

/**
 * A post shows the same counts on all its cards: those of the newest answer. Call this before asking the server for posts,
 * and what it gives back with each of them: what the viewer does in between isn't in the answer, and stays.
 */
export function settlePosts(viewerId = '', earlier = interactionsSoFar()) {
  const settle = settleRequests(viewerId, earlier);
  return (post: DodovuPost) => {
    const { _id, reactions, followStatus, userInfo } = post;
    const isNews = (kind: 'comments' | 'shares' | 'reactions') =>
      earlier(viewerId, kind, _id) === readInteraction(viewerId, kind, _id);

    for (const kind of ['comments', 'shares'] as const) {
      const count = post[kind];
      if (typeof count === 'number' && isNews(kind)) publishInteraction(viewerId, kind, _id, count);
    }
    if (reactions && isNews('reactions') && knowsViewer(post, viewerId, earlier(viewerId, 'reactions', _id))) {
      loaded.add(reactions);
      publishInteraction(viewerId, 'reactions', _id, reactions);
    }
    // "not follow" stands for a request that waits, too.
    if (followStatus === 'follow') settle(userInfo?.userid ?? '', 'following');
  };
}
