import { useState } from 'react';
import { messageOf } from '#/core/net/errors';
import {
  type FollowState,
  interactionGeneration,
  interactionsSoFar,
  publishInteraction,
  readInteraction,
  useInteraction,
} from '#/core/session/interactions';
import { useKnownUser } from '#/core/session/storedUser';
import { type Follow, followUserAsync, unfollowUserAsync } from '#/core/session/users';
import { useAppDispatch } from '#/core/store';
import { useAction } from '#/core/useAction';
import type { PersonSummary } from './records';

export const followLabels: Record<FollowState, string> = {
  none: 'Follow',
  requested: 'Requested',
  following: 'Following',
};

export const stateOfRow = ({
  isFollowing,
  requested,
}: Pick<PersonSummary, 'isFollowing' | 'requested'>): FollowState =>
  isFollowing ? 'following' : requested ? 'requested' : 'none';

/** By person, what is on its way: the server's lists may follow it before its answer is here. */
const underWay = new Map<string, FollowState>();

/** For a list that goes by whom the viewer follows: what they did to this person since it was loaded, if anything. */
export const followSince = (viewerId: string, { _id }: Pick<PersonSummary, '_id'>) =>
  underWay.get(_id) ?? readInteraction(viewerId, 'follow', _id);

/** For a list of people to follow: whom the viewer has followed since is no longer in the server's. */
export const isFollowedBy = (viewerId: string) => (person: Pick<PersonSummary, '_id'>) =>
  (followSince(viewerId, person) ?? 'none') !== 'none';

interface FollowOptions extends Pick<Follow, 'namesViewer' | 'stateOf'> {
  /** What the server sent with the screen's own data. What the viewer did since, on any screen, wins over it. */
  known?: FollowState;
  /** Shows the change before the server has answered, where nothing was published about this person. */
  optimistic?: boolean;
  onDone?: (state: FollowState) => void;
  /** `message` is the server's, and may be empty. Without it a failure is silent. */
  onFail?: (message: string, before: FollowState) => void;
}

/** How the viewer stands to a person, the same on every open screen, and the ways to change it. */
export function useFollow(
  personId: string,
  { known = 'none', optimistic, onDone, onFail, ...how }: FollowOptions = {},
) {
  const dispatch = useAppDispatch();
  const viewerId = useKnownUser(({ user }) => user?._id);
  const published = useInteraction(viewerId, 'follow', personId);
  const [expected, setExpected] = useState<FollowState>();
  const state = published ?? expected ?? known;

  const { run, busy } = useAction(async (follows: boolean) => {
    if (!viewerId || !personId || (follows && state !== 'none')) return;
    const generation = interactionGeneration();
    const change = { ...how, userId: viewerId, followId: personId };
    const expects = follows ? 'following' : 'none';
    if (optimistic) setExpected(expects);
    underWay.set(personId, expects);
    const { meta, payload } = await (follows ? dispatch(followUserAsync(change)) : dispatch(unfollowUserAsync(change)));
    underWay.delete(personId);
    setExpected(undefined);
    // Nothing is said about an answer that belongs to an earlier sign-in.
    if (generation !== interactionGeneration()) return;
    if (meta.requestStatus === 'rejected') onFail?.(messageOf(payload), state);
    else onDone?.(readInteraction(viewerId, 'follow', personId) ?? state);
  });

  return {
    state,
    busy,
    follow: () => run(true),
    /** Also withdraws a request. */
    unfollow: () => run(false),
    toggle: () => run(state === 'none'),
  };
}

/**
 * Nobody tells the app that a request was accepted or declined. Call this before asking the server for people, and what
 * it gives back with the state of each: that replaces a "requested" from before the question.
 */
export function settleRequests(viewerId: string, earlier = interactionsSoFar()) {
  return (personId: string, state: FollowState) => {
    if (state !== 'requested' && earlier(viewerId, 'follow', personId) === 'requested')
      publishInteraction(viewerId, 'follow', personId, state);
  };
}
