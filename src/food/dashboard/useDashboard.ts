/*
 * Finds the place that the food dashboard is for, then loads what is offered there. A place the
 * user has chosen wins over the phone's location, and the second load waits for either. The caller
 * sees one loading state, taken from whichever step is current.
 */
import { useNavigation } from '@react-navigation/native';
import { isConnected, withTimeout } from '#/core/net/connection';
import { getLiveLocation } from '#/core/permissions/location';
import { requestAllPermissions } from '#/core/permissions/requestAllPermissions';
import { currentUserId } from '#/core/session/storedUser';
import { toast } from '#/core/tell';
import { useServerData } from '#/core/useServerData';
import { foodApi } from '../foodApi';
import { useChosenPlace } from '../place/chosenPlace';

/**
 * Throws after the message, so the load that called it ends as failed and can be retried.
 */
async function beOnline() {
  if (await isConnected()) return;
  toast({ type: 'error', title: 'No Internet, Please check your connection.', position: 'top' });
  throw new Error('Offline');
}

/** `null` where the phone doesn't say. */
async function locate() {
  await beOnline();
  // A refusal, an error or a timeout is no reason to stop: the location is still asked for, and
  // its own failure becomes null.
  await withTimeout(requestAllPermissions()).catch(() => undefined);
  return getLiveLocation({ exact: true }).catch(() => null);
}

/** The place, and what is offered around it. That is loaded anew whenever `shown` turns true. */
export function useDashboard(routeKey: string, shown: boolean) {
  const navigation = useNavigation();
  const chosen = useChosenPlace();
  // With an endless staleTime the location found for a route doesn't go stale by age.
  const located = useServerData({ name: ['food place', routeKey], load: locate, staleTime: Infinity });
  const place = chosen ?? located.data ?? undefined;

  const around = useServerData({
    name: ['food dashboard', place?.latitude, place?.longitude],
    // The coordinates are part of the name, so another place gets its own data. Being offline is
    // ruled out first, so that it doesn't look like a missing sign-in.
    async load(signal) {
      await beOnline();
      if (place && (await currentUserId())) return foodApi.dashboard(place, signal);
      navigation.navigate('AuthScreen');
      throw new Error('Nobody is signed in');
    },
    enabled: shown && !!place,
  });

  // Without a place, the locating is what loads, fails and is retried; with one, it is the
  // dashboard.
  const step = place ? around : located;
  return {
    place,
    dashboard: around.data,
    loading: step.fetching,
    failed: step.status === 'failed',
    error: step.error,
    retry: step.reload,
  };
}
