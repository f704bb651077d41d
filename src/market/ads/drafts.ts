import { apiPath } from '#/core/net/apiPath';
import { queryClient } from '#/core/query';
import { useUser } from '#/core/session/UserProvider';
import { useServerData } from '#/core/useServerData';
import { fetchAds } from './listingApi';

const DRAFTS = 'adDrafts';

const fetchDrafts = async (of: string, userId: string | undefined, signal: AbortSignal) =>
  userId ? (await fetchAds(apiPath`/apis/${of}/draft/${userId}/draft`, { status: 'draft' }, 1, signal)).rows : [];

/** The user's first ten unfinished ads of a vertical. */
export function useDrafts(of: 'property' | 'motors') {
  const userId = useUser().user?._id;
  return useServerData({
    name: [DRAFTS, of],
    load: (signal) => fetchDrafts(of, userId, signal),
    gcTime: 0,
  });
}

/**
 * For the forms, after each save: the open homes load their drafts anew. The old ones go at once, as a stale draft could
 * be saved over the finished ad.
 */
export const renewDrafts = () => void queryClient.resetQueries({ predicate: ({ queryKey }) => queryKey[1] === DRAFTS });
