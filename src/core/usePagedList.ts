import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { serverMessage } from './net/errors';
import { isDropped } from './net/http';
import { useUser } from './session/UserProvider';
import { toast } from './tell';

/** Where the next page begins, as its loader understands it: a page number or a cursor. */
type Next = string | number;

export interface Page<Row> {
  rows: Row[];
  /** Missing at the end of the list. */
  next?: Next;
}

interface Loaded<Row> extends Page<Row> {
  /** Tells one loading of page 1 from the next. */
  at: number;
}

interface PagedListOptions<Row> {
  /** Names the list; the viewer's id is put before it. */
  name: readonly unknown[];
  /** Loads one page; without `next` the first. */
  load: (next: Next | undefined) => Promise<Page<Row>>;
  idOf: (row: Row) => string;
  enabled?: boolean;
}

export interface PagedListState<Row> {
  rows: Row[];
  /** "failed" only while there is nothing to show. */
  status: 'loading' | 'failed' | 'ready';
  error: unknown;
  refreshing: boolean;
  refresh: () => Promise<void>;
  /** Loads the next page, if there is one and none is on its way. After a failure only `retry` does. */
  more: () => void;
  loadingMore: boolean;
  moreFailed: boolean;
  retry: () => void;
  ended: boolean;
  /** Changes the rows in place, as after a deletion. */
  change: (rows: (rows: Row[]) => Row[]) => void;
}

let loads = 0;
const nextLoad = () => ++loads;

/** A list in pages: page 1 replaces the rows when it has arrived, later pages are added without repeats. */
export function usePagedList<Row>({ name, load, idOf, enabled = true }: PagedListOptions<Row>): PagedListState<Row> {
  const { user } = useUser();
  const client = useQueryClient();
  const key = [user?._id ?? '', ...name];
  const [moreState, setMoreState] = useState<'idle' | 'loading' | 'failed'>('idle');
  const [refreshing, setRefreshing] = useState(false);
  const loadingMore = useRef(false);

  const query = useQuery({
    queryKey: key,
    enabled,
    queryFn: async (): Promise<Loaded<Row>> => ({ ...(await load(undefined)), at: nextLoad() }),
  });
  const loaded = query.data;

  const next = () => {
    const before = client.getQueryData<Loaded<Row>>(key);
    if (!before || before.next === undefined || loadingMore.current || query.isFetching) return;
    loadingMore.current = true;
    setMoreState('loading');
    // The list may have been loaded anew meanwhile: this page belongs to the old one.
    const isOld = () => client.getQueryData<Loaded<Row>>(key)?.at !== before.at;
    load(before.next)
      .then((page) => {
        if (!isOld()) {
          client.setQueryData<Loaded<Row>>(key, (now = before) => {
            const known = new Set(now.rows.map(idOf));
            return { ...now, rows: [...now.rows, ...page.rows.filter((row) => !known.has(idOf(row)))], next: page.next };
          });
        }
        setMoreState('idle');
      })
      .catch((error) => setMoreState(isDropped(error) || isOld() ? 'idle' : 'failed'))
      .finally(() => {
        loadingMore.current = false;
      });
  };

  const refresh = () => {
    setRefreshing(true);
    setMoreState('idle');
    return query.refetch().then(({ data, error }) => {
      setRefreshing(false);
      // The old rows stay, as if all were well.
      if (data && error && !isDropped(error)) toast({ type: 'error', title: serverMessage(error, "Couldn't load this") });
    });
  };

  return {
    rows: loaded?.rows ?? [],
    status: loaded ? 'ready' : query.isError && !query.isFetching ? 'failed' : 'loading',
    error: query.error,
    refreshing,
    refresh,
    more: () => moreState === 'idle' && next(),
    loadingMore: moreState === 'loading',
    moreFailed: moreState === 'failed',
    retry: () => (loaded ? next() : void refresh()),
    ended: loaded !== undefined && loaded.next === undefined,
    change: (rows) => client.setQueryData<Loaded<Row>>(key, (now) => now && { ...now, rows: rows(now.rows) }),
  };
}
