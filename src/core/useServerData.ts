import { NavigationRouteContext } from '@react-navigation/native';
import { hashKey, useQuery, useQueryClient } from '@tanstack/react-query';
import { use, useState } from 'react';
import { useUser } from './session/UserProvider';

export interface ServerDataOptions<Data> {
  /** Names what is loaded; the viewer's id is put before it. */
  name: readonly unknown[];
  /** `signal` says that nobody waits for the answer any more. */
  load: (signal: AbortSignal) => Promise<Data>;
  /** With `useIsFocused()` it is loaded anew whenever its screen comes back to the front. */
  enabled?: boolean;
  /** For so many milliseconds it isn't loaded anew when it is opened again. */
  staleTime?: number;
  /** For so many milliseconds it is remembered after its last screen has closed. */
  gcTime?: number;
}

export interface ServerData<Data> {
  data: Data | undefined;
  /** "failed" only while there is nothing to show; an empty list is nothing. */
  status: 'loading' | 'failed' | 'ready';
  /** Why the last load failed, also when earlier data still shows; `null` while another one runs. */
  error: unknown;
  /** When the data came from the server; 0 before. */
  updatedAt: number;
  /** A load is under way, the first or a later one. */
  fetching: boolean;
  /** Loads anew, quietly: after a write, or to try again. Of loads that overlap the last one wins. */
  reload: () => Promise<void>;
  /** Loads anew for a pull to refresh, which shows while `refreshing`. */
  refresh: () => Promise<void>;
  refreshing: boolean;
  /** Changes what was loaded in place, as after a save. */
  change: (next: (now: Data) => Data) => void;
}

export function useQueryKey(name: readonly unknown[]) {
  const { user } = useUser();
  return [user?._id ?? '', ...name];
}

/** Pages hold their list as `rows`. */
function isEmptyList(data: unknown) {
  const rows = (data as { rows?: unknown } | null | undefined)?.rows ?? data;
  return Array.isArray(rows) && !rows.length;
}

/** One answer of the server for a screen; `Loaded` draws its states. Lists in pages have `usePagedList`. */
export function useServerData<Data>({
  name,
  load,
  enabled = true,
  ...times
}: ServerDataOptions<Data>): ServerData<Data> {
  const { loading } = useUser();
  const client = useQueryClient();
  const screen = use(NavigationRouteContext)?.key;
  const queryKey = useQueryKey(name);
  const key = hashKey(queryKey);
  // A pull belongs to the name it was made under, not to the next tab's.
  const [pulledKey, setPulledKey] = useState<string>();
  const {
    data: held,
    dataUpdatedAt,
    error,
    isFetching,
    refetch,
  } = useQuery({
    ...times,
    queryKey,
    queryFn: ({ signal }) => load(signal),
    enabled: enabled && !loading,
    meta: { screen },
  });
  // "There are none" doesn't outlast a failure: it may be what the user has just added that couldn't be loaded.
  const data = error && isEmptyList(held) ? undefined : held;
  const failure = isFetching ? null : error;

  const reload = async () => {
    // By itself a refetch joins a first load that is under way, whose answer may be older than the reason for it.
    await client.cancelQueries({ queryKey, exact: true });
    await refetch();
  };
  return {
    data,
    status: data !== undefined ? 'ready' : failure ? 'failed' : 'loading',
    error: failure,
    updatedAt: dataUpdatedAt,
    fetching: isFetching,
    reload,
    refresh: () => {
      setPulledKey(key);
      return reload().then(() => setPulledKey((now) => (now === key ? undefined : now)));
    },
    refreshing: pulledKey === key,
    change: (next) => {
      const before = client.getQueryState<Data>(queryKey);
      if (before?.data === undefined) return;
      const changed = next(before.data);
      // Written again, "there are none" would count as loaded after all.
      if (before.error && isEmptyList(before.data) && isEmptyList(changed)) return;
      // A change doesn't make the rest of it any fresher.
      client.setQueryData<Data>(queryKey, changed, { updatedAt: before.dataUpdatedAt });
    },
  };
}
