import { interactionsSoFar, publishInteraction } from '#/core/session/interactions';
import { settleRequests } from '#/dodovu/profile/follow';
import { countOf, type DodovuPost } from './records';

/**
 * What the viewer does to a post shows on all its cards, with the counts of that moment. Others go on commenting and
 * reacting, which a post that is loaded later knows. Call this before asking the server for posts, and what it gives back
 * with each of them: what the viewer does in between isn't in the answer, and stays.
 */
export function settlePosts(viewerId = '', earlier = interactionsSoFar()) {
  const settle = settleRequests(viewerId, earlier);
  return (post: DodovuPost) => {
    const { _id, reactions, followStatus, userInfo } = post;
    for (const kind of ['comments', 'shares'] as const)
      if (post[kind] !== undefined && earlier(viewerId, kind, _id) !== undefined)
        publishInteraction(viewerId, kind, _id, countOf(post[kind]));
    // A post that doesn't know the viewer's reaction yet is older than it.
    if (reactions && earlier(viewerId, 'reactions', _id)?.myReaction === reactions.myReaction)
      publishInteraction(viewerId, 'reactions', _id, reactions);
    // "not follow" stands for a request that waits, too.
    if (followStatus === 'follow') settle(userInfo?.userid ?? '', 'following');
  };
}
