import { queryClient } from '#/core/query';
import { REELS_RAIL } from './home/useTimeline';

/** The user has published something: home loads anew, although it counts as fresh. */
export function noteNewPost() {
  const lists: unknown[] = ['timeline', REELS_RAIL];
  void queryClient.invalidateQueries({ predicate: ({ queryKey }) => lists.includes(queryKey[1]) });
}
