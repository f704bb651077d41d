import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import type { RouteName } from '#/core/navigation/route';

/** Height of a bottom bar's row, without the space below it that the phone keeps free. */
export const DODOVU_FOOTER_HEIGHT = 52;

/** The navigation of the screen that a bar stands on. */
export interface TabNavigation {
  getState: () => { index: number; routes: { name: string }[] } | undefined;
  dispatch: (action: NavigationAction) => void;
}

/** Switches to a route as to a tab: back to the one that is open, or a new one when there is none. */
export function goTab(navigation: TabNavigation, name: RouteName, params?: object) {
  const state = navigation.getState();
  const top = state?.routes[state.index];
  if (top?.name === name) {
    if (params) navigation.dispatch(CommonActions.setParams(params));
    return;
  }
  const open = state?.routes.some((route) => route.name === name);
  navigation.dispatch(open ? StackActions.popTo(name, params) : StackActions.push(name, params));
}
