import { CommonActions } from '@react-navigation/native';
import { USE_LOCAL_SERVER } from '#/core/config';
import { navigationRef } from '#/core/navigation/navigationRef';

declare global {
  /** Against a local server only: opens any screen, for pictures of it and for tests. */
  var plendiOpen: ((name: string, params?: object) => void) | undefined;
}

export function offerRouteOpener() {
  if (USE_LOCAL_SERVER)
    globalThis.plendiOpen = (name, params) => navigationRef.dispatch(CommonActions.navigate(name, params));
}
