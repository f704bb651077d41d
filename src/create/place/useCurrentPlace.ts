import { openAppSettings } from '#/core/links';
import { getLiveLocation } from '#/core/permissions/location';
import { alert } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { REFUSED } from '#/platform/position';

function explain(error: unknown) {
  const { code, message } = error as { code?: number; message?: string };
  if (code !== REFUSED)
    return alert(
      'Location unavailable',
      message || 'Your current location could not be found. Type the place instead.',
    );
  alert('Location is off', 'Allow location access for Plendi in Settings, or type the place instead.', [
    { text: 'Not now', style: 'cancel' },
    { text: 'Open Settings', onPress: openAppSettings },
  ]);
}

/** Finds out what the place is called where the phone is. */
export const useCurrentPlace = (onFound: (name: string) => void) =>
  useAction(async () => {
    const { label, city, country } = await getLiveLocation({ prompt: true });
    const name = label || [city, country].filter(Boolean).join(', ');
    if (name) onFound(name);
    else alert('Location unavailable', 'Your current location could not be named. Type the place instead.');
  }, explain);
