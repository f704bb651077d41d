import { useState } from 'react';
import { useRecentSearches } from '#/core/recentSearches';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { useServerData } from '#/core/useServerData';
import type { Finder } from './finders';

/** Searches as the user types; only what is submitted is kept as a recent term. */
export function useAdSearch({ table, shortest, load }: Finder['search']) {
  const { typed, setTyped, term, submit } = useSearchAsYouType({ shortest, trim: false, keepWhenShort: true });
  const { recent, add, clear } = useRecentSearches(table);
  // An emptied field leaves the last results too.
  const [searched, setSearched] = useState('');
  if (term && term !== searched) setSearched(term);
  const results = useServerData({
    name: ['adSearch', table, searched],
    load: (signal) => load(searched, signal),
    enabled: !!searched,
    gcTime: 0,
  });

  function search() {
    if (!typed.trim()) return;
    add(typed);
    submit();
    if (typed === searched) void results.reload();
  }
  return { typed, setTyped, search, results: searched ? results : undefined, recent, clear };
}
