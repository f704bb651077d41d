import { QueryClient } from '@tanstack/react-query';
import { onUserChange } from './session/storedUser';

/**
 * The cache of server data. It outlives the tree and is emptied with every change of user. `always`: the
 * defaults hang while the phone is offline, and send a write by themselves when the network is back.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      networkMode: 'always',
      retry: false,
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
    mutations: { networkMode: 'always', retry: false },
  },
});

onUserChange(() => queryClient.clear());

/** Loads anew what the screen with this key shows; `useServerData` notes for which one it loads. */
export const reloadScreen = (key: string) =>
  queryClient.refetchQueries({
    type: 'active',
    predicate: ({ observers }) => observers.some(({ options }) => options.meta?.screen === key),
  });
