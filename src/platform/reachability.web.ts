import type { reachability as phone, Reachability } from './reachability';

/** A page can't tell how it is connected: it is on Wi-Fi unless "cellular" is stored under "network". */
const state = () =>
  ({
    type: navigator.onLine ? (localStorage.getItem('network') ?? 'wifi') : 'none',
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
