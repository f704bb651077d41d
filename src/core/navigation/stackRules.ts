import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/** Where the app's stack differs from React Navigation's. */
export function stackRules<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  type Act = Router<State, Action>['getStateForAction'];

  const act: Act = (state, action, options) => {
    const { key, name = '', params } = (action.payload ?? {}) as { key?: string; name?: string; params?: object };

    // The browser's Back and Forward put back the stack that they remember, also one from before a sign-up or a
    // log-out. A reset gives the stack a new key: what comes with an older one is refused. As a new state this one
    // takes the old one's place in the browser's history, address and all.
    if (action.type === 'RESET' && key && key !== state.key) return { ...state };

    // A screen with the same id further down would be pulled to the top: the way back would lack it, and the phone's
    // native stack freezes when its screens change places. So only the one on top counts as open.
    const getId = options.routeGetIdList[name];
    const top = state.routes[state.index];
    const opens = action.type === 'NAVIGATE' || action.type === 'PUSH';
    if (opens && getId && (top.name !== name || getId(top) !== getId({ params })))
      return router.getStateForAction(state, { ...action, type: 'PUSH' }, { ...options, routeGetIdList: {} });

    return router.getStateForAction(state, action, options);
  };

  /** Whether the action opens what lies in the stack at `index` already. */
  const opensAgain: (...args: [...Parameters<Act>, number]) => boolean = (state, { type, payload }, options, index) => {
    const { name = '', params } = (payload ?? {}) as { name?: string; params?: object };
    const route = state.routes[index];
    const getId = options.routeGetIdList[name];
    return (type === 'NAVIGATE' || type === 'PUSH') && route.name === name && getId?.(route) === getId?.({ params });
  };

  return {
    getStateForAction(state, action, options) {
      // What a screen asks for late must not happen to whatever is in front by then: it happens where the asking screen
      // lies, beneath what has covered it, and not at all once it has closed. A reset means the whole stack.
      const { source, target, type } = action;
      const at = state.routes.findIndex(({ key }) => key === source);
      if (!source || target || type === 'RESET' || at === state.index) return act(state, action, options);
      if (at < 0) return state;
      // A row that is pressed twice opens one screen.
      const again = opensAgain(state, action, options, at + 1);
      const end = again ? at + 2 : at + 1;
      const own = { ...state, index: end - 1, routes: state.routes.slice(0, end) };
      const next = act(own, again ? { ...action, type: 'NAVIGATE' } : action, options) ?? own;
      const routes = [...next.routes, ...state.routes.slice(end)];
      return { ...next, index: routes.length - 1, routes } as State;
    },
  };
}
