import { useEffect } from 'react';
import { foldedNameOf, foldName } from './fold';
import { useInFront } from './inFront';
import type { PagedListState } from './usePagedList';

/** Nobody waits for more people than that to be looked through. */
const MOST = 5000;

/** The people of a list whose names hold what was typed. Whoever is searched for may be on a later page: it loads on meanwhile. */
export function useNameSearch<Row extends { name: string }>(list: PagedListState<Row>, typed: string) {
  const wanted = foldName(typed);
  const { ended, stuck, moreFailed, loadingMore, more } = list;
  const inFront = useInFront();
  const searching = !!wanted && !ended && !stuck && list.rows.length < MOST;
  useEffect(() => {
    if (inFront && searching && !loadingMore) more();
  });
  if (!wanted) return list;
  const rows = list.rows.filter((row) => foldedNameOf(row).includes(wanted));
  const undecided = list.status === 'ready' && !rows.length && searching;
  return { ...list, rows, status: !undecided ? list.status : moreFailed ? 'failed' : 'loading' } as PagedListState<Row>;
}
