import { create } from 'zustand';
import { navigationRef } from './navigationRef';

interface CurrentRoute {
  /** Empty until the first screen is there. */
  name: string;
  params?: object;
}

/** The screen on top, for what stands outside the navigator. */
export const useCurrentRoute = create<CurrentRoute>(() => ({ name: '' }));

export function trackRoute() {
  const route = navigationRef.getCurrentRoute();
  useCurrentRoute.setState({ name: route?.name ?? '', params: route?.params }, true);
}
