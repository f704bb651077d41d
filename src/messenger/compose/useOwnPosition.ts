import { useEffect, useState } from 'react';
import { getCurrentLocation } from '#/core/permissions/location';
import { alert } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { type Fix, REFUSED } from '#/platform/position';

const NOT_ALLOWED = 'Allow location access in Settings, then try again.';
const NOT_FOUND = 'Could not find your location. Check that Location is turned on, then try again.';

/** Looks for the phone's position. `send` hands on a fresh one, not the one that was shown. */
export function useOwnPosition(onFound: (position: Fix) => unknown) {
  const [{ position, problem }, setSearch] = useState<{ position?: Fix; problem?: string }>({});
  const locating = !position && !problem;

  useEffect(() => {
    if (!locating) return;
    getCurrentLocation().then(
      (found) => setSearch({ position: found }),
      (error) => setSearch({ problem: error.code === REFUSED ? NOT_ALLOWED : NOT_FOUND }),
    );
  }, [locating]);

  const { run: send, busy: sending } = useAction(
    async () => {
      const fresh = await getCurrentLocation();
      setSearch({ position: fresh });
      await onFound(fresh);
    },
    (error) => alert('Location not sent', (error as Error).message || 'Please try again.'),
  );

  return { position, problem, retry: () => setSearch({}), send, sending };
}
