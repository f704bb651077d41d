import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/**
 * The browser's Back and Forward put back the stack that they remember, also one from before a sign-up or a log-out.
 * A reset gives the stack a new key: what comes with an older one is refused.
 */
export function keepResets<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const key = action.type === 'RESET' ? (action.payload as Partial<State> | undefined)?.key : undefined;
      // As a new state it takes the old one's place in the browser's history, address and all.
      return key && key !== state.key ? { ...state } : router.getStateForAction(state, action, options);
    },
  };
}
