import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/** Where the app's stack differs from React Navigation's. */
export function stackRules<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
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
    },
  };
}
