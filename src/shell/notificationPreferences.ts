import { useIsFocused } from '@react-navigation/native';
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { isDropped } from '#/core/net/http';
import { useServerData } from '#/core/useServerData';
import { inTurn } from '#/platform/inTurn';

/** What the user wants to hear of, by key. */
type NotificationPreferences = Record<string, boolean>;
const Answered = v.object({ preferences: v.nullish(v.record(v.string(), v.boolean()), {}) });

const PATH = '/apis/notification/preferences';
const load = async (): Promise<NotificationPreferences> =>
  v.parse(Answered, (await apiClient.get(PATH)).data).preferences;
const inOrder = inTurn();

/** Everything is on until it is switched off, but for one. */
export const isOn = (preferences: NotificationPreferences, key: string) => preferences[key] ?? key !== 'storyViews';

/** The preferences, loaded whenever their screen comes to the front. `onFail` says that a change wasn't saved. */
export function usePreferences(onFail: () => void) {
  const preferences = useServerData({ name: ['notification-preferences'], load, enabled: useIsFocused(), gcTime: 0 });

  /** Switches at once, and back when the server didn't take it. Several go out in the order they were pressed. */
  const setPreference = (key: string, on: boolean) => {
    const show = (value: boolean) => preferences.change((held) => ({ ...held, [key]: value }));
    show(on);
    inOrder(() => apiClient.put(PATH, { [key]: on })).catch((error) => {
      show(!on);
      if (!isDropped(error)) onFail();
    });
  };
  return { preferences, setPreference };
}
