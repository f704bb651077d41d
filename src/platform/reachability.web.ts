import type { reachability as phone, Reachability } from './reachability';

const state = () =>
  ({
    type: navigator.onLine ? 'unknown' : 'none',
    isConnected: navigator.onLine,
    isInternetReachable: navigator.onLine,
  }) as Reachability;

export const reachability: typeof phone = {
  listen(listener) {
    const tell = () => listener(state());
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    tell();
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
  ask: async () => state(),
};
