import { useState } from 'react';
import { interactionGeneration, useInteraction } from '#/core/session/interactions';
import { followUserAsync, unfollowUserAsync } from '#/core/session/users';
import { useAppDispatch } from '#/core/store';
import { toast } from '#/core/tell';
import { useAction } from '#/core/useAction';
import type { DodovuPost } from '../records';

/** How the viewer stands to a post's author, the same on every card of that author. */
export function useAuthorFollow(post: DodovuPost, viewerId = '') {
  const dispatch = useAppDispatch();
  const { userid: authorId = '', name = '' } = post.userInfo ?? {};
  const published = useInteraction(viewerId, 'follow', authorId);
  // Shows a follow before the server has answered, where nothing else is known.
  const [optimistic, setOptimistic] = useState(false);
  const state = published ?? (optimistic || post.followStatus === 'follow' ? 'following' : 'none');

  /** Nothing is said about an answer that belongs to an earlier sign-in. */
  const tellOf = (generation: number) => (type: 'success' | 'error', title: string) => {
    if (generation === interactionGeneration()) toast({ type, title });
  };

  const { run: follow, busy } = useAction(async () => {
    if (state !== 'none' || !viewerId || !authorId) return;
    const tell = tellOf(interactionGeneration());
    setOptimistic(true);
    const answer = await dispatch(followUserAsync({ userId: viewerId, followId: authorId }));
    const followed = followUserAsync.fulfilled.match(answer);
    if (followed && answer.payload.status !== 'requested') return;
    setOptimistic(false);
    if (followed) tell('success', 'Follow request sent');
    else tell('error', 'Could not follow that account');
  });

  const { run: unfollow } = useAction(async () => {
    if (!viewerId || !authorId) return;
    const tell = tellOf(interactionGeneration());
    const answer = await dispatch(unfollowUserAsync({ userId: viewerId, followId: authorId }));
    if (!unfollowUserAsync.fulfilled.match(answer)) return tell('error', 'Could not unfollow');
    setOptimistic(false);
    tell('success', name ? `Unfollowed ${name}` : 'Unfollowed');
  });

  return { state, busy, follow, unfollow };
}
