import { CHECK_CONNECTION } from '#/core/net/errors';
import { isDropped } from '#/core/net/http';
import { alert } from '#/core/tell';
import { useServerData } from '#/core/useServerData';
import { inTurn } from '#/platform/inTurn';
import { loadPreferences, savePreference } from './notificationsApi';

const save = inTurn();

export function usePreferences() {
  const preferences = useServerData({ name: ['notification-preferences'], load: loadPreferences, gcTime: 0 });

  /** Switches at once, and back when the server didn't take it. Several go out in the order they were pressed. */
  const setPreference = (key: string, on: boolean) => {
    const show = (value: boolean) => preferences.change((held) => ({ ...held, [key]: value }));
    show(on);
    save(() => savePreference(key, on)).catch((error) => {
      show(!on);
      if (!isDropped(error)) alert('Settings not saved', CHECK_CONNECTION);
    });
  };
  return { preferences, setPreference };
}
