import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import { asksToLeave } from '#/core/navigation/leaveQuestions';
import type { RouteName } from '#/core/navigation/route';
import { giveWay } from '#/ui/doubleTap';

/** Height of a bottom bar's row, without the space below it that the phone keeps free. */
export const DODOVU_FOOTER_HEIGHT = 52;

/** The navigation of the screen that a bar stands on. */
export interface TabNavigation {
  getState: () => { index: number; routes: { key: string; name: string }[] } | undefined;
  dispatch: (action: NavigationAction) => void;
  isFocused?: () => boolean;
}

/**
 * Switches to a route as to a tab: back to the one that is open, or a new one when there is none. Back no further than to a
 * screen that would lose something.
 */
export function goTab(navigation: TabNavigation, name: RouteName, params?: object) {
  const { index = 0, routes = [] } = navigation.getState() ?? {};
  if (routes[index]?.name === name) {
    if (params) navigation.dispatch(CommonActions.setParams(params));
    return;
  }
  const open = routes.findLastIndex((route) => route.name === name);
  if (open < 0) return navigation.dispatch(StackActions.push(name, params));
  // The buttons of that screen come to lie under the same finger.
  if (navigation.isFocused?.() && asksToLeave(routes.slice(open + 1))) return giveWay();
  navigation.dispatch(StackActions.popTo(name, params));
}
