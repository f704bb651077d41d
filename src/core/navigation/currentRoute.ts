import { create } from 'zustand';
import { navigationRef } from './navigationRef';

interface CurrentRoute {
  /** Empty until the first screen is there. */
  name: string;
  params?: object;
  /** The names of all open screens, the one on top last. */
  stack: string[];
}

/** The screen on top, for what stands outside the navigator. */
export const useCurrentRoute = create<CurrentRoute>(() => ({ name: '', stack: [] }));

export function trackRoute() {
  const route = navigationRef.getCurrentRoute();
  const stack = navigationRef.getRootState()?.routes.map(({ name }) => name) ?? [];
  useCurrentRoute.setState({ name: route?.name ?? '', params: route?.params, stack }, true);
}
