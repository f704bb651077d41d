import { createNavigationContainerRef, type NavigationAction } from '@react-navigation/native';
import { HOME_RESET, HOME_ROUTE, SIGN_IN_ROUTES } from './home';
import type { RouteName } from './route';

/** Opens routes from outside the screens. Ask `isReady` first. */
export const navigationRef = createNavigationContainerRef();

/** Whether a screen of that name is in the stack, on top or covered. */
export const isOpen = (name: string) =>
  navigationRef.isReady() && !!navigationRef.getRootState()?.routes.some((route) => route.name === name);

/** What the topmost open screen of these names would ask for itself, wherever it lies. None, when none is open. */
export function navigationOf(...names: RouteName[]) {
  const open = navigationRef.isReady() ? navigationRef.getRootState()?.routes : undefined;
  const source = open?.findLast((route) => names.includes(route.name as RouteName))?.key;
  return (
    source && {
      getState: navigationRef.getRootState,
      dispatch: (action: NavigationAction) => navigationRef.dispatch({ source, ...action }),
    }
  );
}

/** Leaves every signed-in screen for the log-in screen. Before the first screen is there, that one decides. */
export function resetToAuth() {
  if (navigationRef.isReady()) navigationRef.reset({ index: 0, routes: [{ name: 'AuthScreen' }] });
}

export function resetToHome() {
  if (navigationRef.isReady()) navigationRef.reset(HOME_RESET);
}

const backActions = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/** A back control on a screen with nothing beneath leads home. */
export function handleUnhandledAction(action: NavigationAction) {
  if (!backActions.includes(action.type) || !navigationRef.isReady()) return;
  const name = navigationRef.getCurrentRoute()?.name;
  if (!name || name === HOME_ROUTE || SIGN_IN_ROUTES.has(name)) return;
  navigationRef.navigate(HOME_ROUTE);
}
