import { useEffect, useEffectEvent } from 'react';
import { useRecentSearches } from '#/core/recentSearches';
import { usePagedList } from '#/core/usePagedList';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { searchGroups } from './searchApi';

const SHORTEST = 2;

/** Whatever the user pauses on is searched for, and kept as a recent term. */
export function usePropertySearch() {
  const { typed, setTyped, term } = useSearchAsYouType({ shortest: SHORTEST, trim: false });
  const { recent, add, clear } = useRecentSearches('recent');
  const searching = !!term && typed.length >= SHORTEST;
  const list = usePagedList({
    name: ['propertySearch', term],
    load: (next, signal) => searchGroups(term, next, signal),
    idOf: (group) => group._id,
    enabled: !!term,
    gcTime: 0,
  });

  const keep = useEffectEvent(add);
  useEffect(() => {
    if (term.trim().length >= SHORTEST) keep(term);
  }, [term]);

  return { typed, setTyped, term, searching, list, recent, clear };
}
