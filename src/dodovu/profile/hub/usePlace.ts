import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { openAppSettings } from '#/core/links';
import { getLiveLocation } from '#/core/permissions/location';
import { alert } from '#/core/tell';
import { useServerData } from '#/core/useServerData';
import { REFUSED } from '#/platform/position';

/** Where the user is, found quietly whenever the screen comes to the front. `locate` asks for the permission. */
export function usePlace() {
  const pressed = useRef(false);
  const { data, fetching, reload } = useServerData({
    name: ['place'],
    load() {
      const prompt = pressed.current;
      pressed.current = false;
      return findPlace(prompt);
    },
    enabled: useIsFocused(),
  });
  const locating = fetching || !data;
  return {
    locating,
    label: locating ? '' : data.label,
    hint: locating
      ? 'Finding your current location…'
      : data.off
        ? 'Tap to use your current location'
        : 'Current location unavailable — tap to retry',
    locate() {
      pressed.current = true;
      void reload();
    },
  };
}

async function findPlace(prompt: boolean) {
  try {
    const { label, city, country } = await getLiveLocation({ prompt });
    return { label: label || [city, country].filter(Boolean).join(', '), off: false };
  } catch (error) {
    const off = (error as { code?: unknown }).code === REFUSED;
    if (off && prompt)
      alert('Location is off', 'Allow location access for Plendi in Settings to show where you are.', [
        { text: 'Not now', style: 'cancel' },
        { text: 'Open Settings', onPress: openAppSettings },
      ]);
    return { label: '', off };
  }
}
