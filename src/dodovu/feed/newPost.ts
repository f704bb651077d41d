import { resetToHome } from '#/core/navigation/navigationRef';
import { queryClient } from '#/core/query';
import { REELS_RAIL } from './home/useTimeline';

/** After the user has published something: back to the one home, which loads anew although it counts as fresh. */
export function showNewPost() {
  const lists: unknown[] = ['timeline', REELS_RAIL];
  void queryClient.invalidateQueries({ predicate: ({ queryKey }) => lists.includes(queryKey[1]) });
  resetToHome();
}
