import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

/** On Wi-Fi is who has the `type` "wifi" and `isConnected`. */
export type Reachability = Pick<NetInfoState, 'type' | 'isConnected' | 'isInternetReachable'>;

// An iPhone asks the internet itself. After one question that got lost it would count as offline for five seconds.
NetInfo.configure({ reachabilityShortTimeout: 1000 });

/** The phone's own idea of its network; the listener hears the present state at once. */
export const reachability = {
  listen: (listener: (state: Reachability) => void) => NetInfo.addEventListener(listener),
  ask: (): Promise<Reachability> => NetInfo.refresh(),
};
