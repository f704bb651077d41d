import { queryClient } from '#/core/query';

/** What the homes load their drafts under. */
export const DRAFTS = 'adDrafts';

/**
 * For the forms, after each save: the open homes load their drafts anew. The old ones go at once, as a stale draft could
 * be saved over the finished ad.
 */
export const renewDrafts = () => void queryClient.resetQueries({ predicate: ({ queryKey }) => queryKey[1] === DRAFTS });
