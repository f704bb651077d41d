import { create } from 'zustand';
import { useCurrentRoute } from './navigation/currentRoute';
import { steadyRoutes } from './steadyRoutes';

const useOpenLayers = create(() => 0);

/** A sheet or a menu has opened, or something stands in a form; gives back the function that says that it is over. */
export function noteOpenLayer() {
  useOpenLayers.setState((open) => open + 1);
  return () => useOpenLayers.setState((open) => open - 1);
}

/** For what would take away an open sheet, and with it what the user is writing there. */
export const untilNoLayer = () =>
  new Promise<void>((closed) => {
    if (!useOpenLayers.getState()) return closed();
    const stop = useOpenLayers.subscribe((open) => {
      if (open) return;
      stop();
      closed();
    });
  });

/** What isn't the user's own wish of this moment, like the sunset, doesn't draw the app anew meanwhile. */
export function useSteady() {
  const onScreen = useCurrentRoute(({ stack }) => stack.some((name) => steadyRoutes.has(name)));
  return useOpenLayers() > 0 || onScreen;
}
