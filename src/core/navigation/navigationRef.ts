import { createNavigationContainerRef, type NavigationAction } from '@react-navigation/native';
import { HOME_RESET, HOME_ROUTE, SIGN_IN_ROUTES } from './home';

/** Opens routes from outside the screens. Ask `isReady` first. */
export const navigationRef = createNavigationContainerRef();

/** Whether a screen of that name is in the stack, on top or covered. */
export const isOpen = (name: string) =>
  navigationRef.isReady() && !!navigationRef.getRootState()?.routes.some((route) => route.name === name);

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
