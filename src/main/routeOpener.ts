import { CommonActions } from '@react-navigation/native';
import { USE_LOCAL_SERVER } from '#/core/config';
import { navigationRef } from '#/core/navigation/navigationRef';

declare global {
  /** Against a local server only: opens any screen, for pictures of it and for tests. */
  var plendiOpen: ((name: string, params?: object) => void) | undefined;
  /** Against a local server only: set before the app loads, it starts at this screen. */
  var plendiStart: { name: string; params?: object } | undefined;
}

/** The first screen lies beneath, so that there is a way back; it does nothing until it is on top. */
export const initialState =
  USE_LOCAL_SERVER && globalThis.plendiStart
    ? { routes: [{ name: 'FirstScreen' }, globalThis.plendiStart] }
    : undefined;

export function offerRouteOpener() {
  if (USE_LOCAL_SERVER)
    globalThis.plendiOpen = (name, params) => navigationRef.dispatch(CommonActions.navigate(name, params));
}
