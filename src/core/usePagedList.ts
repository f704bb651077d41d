import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { isDropped } from './net/http';
import { useUser } from './session/UserProvider';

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
  /** Loads one page; without `next` the first. `signal` says that nobody waits for it any more. */
  load: (next: Next | undefined, signal: AbortSignal) => Promise<Page<Row>>;
  idOf: (row: Row) => string;
  enabled?: boolean;
  /** For so many milliseconds the list isn't loaded anew when it is opened again. */
  staleTime?: number;
}

export interface PagedListState<Row> {
  rows: Row[];
  /** "failed" only while there is nothing to show. */
  status: 'loading' | 'failed' | 'ready';
  error: unknown;
  /** When page 1 arrived; 0 before that. */
  loadedAt: number;
  refreshing: boolean;
  refresh: () => Promise<void>;
  /** Loads the next page, if there is one and none is on its way. After a failure only `retry` does. */
  more: () => void;
  loadingMore: boolean;
  /** What was asked for last didn't come, be it the next page or a new first one: the rows stay. */
  moreFailed: boolean;
  retry: () => void;
  ended: boolean;
  /** Changes the rows in place, as after a deletion. */
  change: (rows: (rows: Row[]) => Row[]) => void;
}

let loads = 0;
const nextLoad = () => ++loads;

/** Each row once, at its first place. */
function distinct<Row>(rows: Row[], idOf: (row: Row) => string) {
  const known = new Set<string>();
  return rows.filter((row) => !known.has(idOf(row)) && known.add(idOf(row)));
}

/** A list in pages: page 1 replaces the rows when it has arrived, later pages are added without repeats. */
export function usePagedList<Row>({
  name,
  load,
  idOf,
  enabled = true,
  staleTime,
}: PagedListOptions<Row>): PagedListState<Row> {
  const { user } = useUser();
  const client = useQueryClient();
  const key = [user?._id ?? '', ...name];
  const [moreState, setMoreState] = useState<'idle' | 'loading' | 'failed'>('idle');
  const [refreshing, setRefreshing] = useState(false);
  const loadingMore = useRef<AbortController>(undefined);

  const query = useQuery({
    queryKey: key,
    enabled,
    staleTime,
    queryFn: async ({ signal }): Promise<Loaded<Row>> => {
      const { rows, next } = await load(undefined, signal);
      return { rows: distinct(rows, idOf), next, at: nextLoad() };
    },
  });
  const loaded = query.data;
  const update = (next: (now: Loaded<Row>) => Loaded<Row>) =>
    client.setQueryData<Loaded<Row>>(key, (now) => now && next(now), {
      updatedAt: client.getQueryState(key)?.dataUpdatedAt,
    });

  /** `fruitless`: so many pages in a row brought nothing new. */
  const next = (fruitless = 0) => {
    const before = client.getQueryData<Loaded<Row>>(key);
    if (!before || before.next === undefined || loadingMore.current || query.isFetching) return;
    const call = new AbortController();
    loadingMore.current = call;
    setMoreState('loading');
    const end = (state: 'idle' | 'failed') => {
      if (loadingMore.current !== call) return;
      loadingMore.current = undefined;
      setMoreState(state);
    };
    load(before.next, call.signal).then(
      (page) => {
        // When the list was loaded anew meanwhile, this page belongs to the old one.
        update((now) =>
          now.at === before.at ? { ...now, rows: distinct([...now.rows, ...page.rows], idOf), next: page.next } : now,
        );
        end('idle');
        // A list on screen tells of its end again only when it has grown.
        const now = client.getQueryData<Loaded<Row>>(key);
        if (now?.at === before.at && now.rows.length === before.rows.length && fruitless < 3) next(fruitless + 1);
      },
      (error) => end(isDropped(error) ? 'idle' : 'failed'),
    );
  };

  const refresh = () => {
    loadingMore.current?.abort();
    loadingMore.current = undefined;
    setRefreshing(true);
    setMoreState('idle');
    return query.refetch().then(() => setRefreshing(false));
  };
  const refreshFailed = query.isRefetchError && !query.isFetching;

  return {
    rows: loaded?.rows ?? [],
    status: loaded ? 'ready' : query.isError && !query.isFetching ? 'failed' : 'loading',
    error: query.error,
    loadedAt: query.dataUpdatedAt,
    refreshing,
    refresh,
    more: () => moreState === 'idle' && !refreshFailed && next(),
    loadingMore: moreState === 'loading',
    moreFailed: moreState === 'failed' || refreshFailed,
    retry: () => (loaded && !refreshFailed ? next() : void refresh()),
    ended: loaded !== undefined && loaded.next === undefined,
    change: (rows) => update((now) => ({ ...now, rows: rows(now.rows) })),
  };
}
