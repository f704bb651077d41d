import { findFocusedRoute, type LinkingOptions } from '@react-navigation/native';

/** The browser's address shows the route's name and nothing else: parameters can be passwords. No address opens a route. */
export const address: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: [],
  getPathFromState: (state) => {
    const name = findFocusedRoute(state)?.name;
    // The same route twice in the stack needs two addresses: going back several screens looks for the address.
    const times = state.routes.filter((route) => route.name === name).length;
    return `/${name}${times > 1 ? `?${times}` : ''}`;
  },
  getStateFromPath: () => undefined,
  getInitialURL: () => null,
  subscribe: () => undefined,
};
