import { useIsFocused } from '@react-navigation/native';
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { isDropped } from '#/core/net/http';
import { maybe } from '#/core/net/schemas';
import { useServerData } from '#/core/useServerData';
import { inTurn } from '#/platform/inTurn';

/** What the user wants to hear of, by key. */
export type NotificationPreferences = Partial<Record<string, boolean>>;
const Answered = v.object({ preferences: v.nullish(v.record(v.string(), maybe(v.boolean())), {}) });

const PATH = '/apis/notification/preferences';
const load = async (): Promise<NotificationPreferences> =>
  v.parse(Answered, (await apiClient.get(PATH)).data).preferences;
const inOrder = inTurn();
let saves = 0;

/** What the server then holds, as it may change others along. Nothing when more was pressed meanwhile: it lacks that. */
async function save(changed: NotificationPreferences) {
  const mine = ++saves;
  const { data } = await inOrder(() => apiClient.put(PATH, changed));
  const answered = v.safeParse(Answered, data);
  return mine === saves && answered.success ? answered.output.preferences : undefined;
}

/** Everything is on until it is switched off, but for one. */
export const isOn = (preferences: NotificationPreferences, key: string) => preferences[key] ?? key !== 'storyViews';

/** The preferences, loaded whenever their screen comes to the front. `onFail` says that a change wasn't saved. */
export function usePreferences(onFail: () => void) {
  const preferences = useServerData({ name: ['notification-preferences'], load, enabled: useIsFocused(), gcTime: 0 });

  /** Switches at once, and back when the server didn't take it. Several go out in the order they were pressed. */
  const setPreference = (key: string, on: boolean) => {
    const show = (changed?: NotificationPreferences) => preferences.change((held) => ({ ...held, ...changed }));
    show({ [key]: on });
    save({ [key]: on }).then(show, (error) => {
      show({ [key]: !on });
      if (!isDropped(error)) onFail();
    });
  };
  return { preferences, setPreference };
}
