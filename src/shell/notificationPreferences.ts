import { useIsFocused } from '@react-navigation/native';
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { isDropped } from '#/core/net/http';
import { maybe } from '#/core/net/schemas';
import { useInstantSaves } from '#/core/useInstantSaves';

/** What the user wants to hear of, by key. */
export type NotificationPreferences = Partial<Record<string, boolean>>;
const Answered = v.object({ preferences: v.nullish(v.record(v.string(), maybe(v.boolean())), {}) });

const PATH = '/apis/notification/preferences';
const load = async (signal: AbortSignal): Promise<NotificationPreferences> =>
  v.parse(Answered, (await apiClient.get(PATH, { signal })).data).preferences;

/** Everything is on until it is switched off, but for one. */
export const isOn = (preferences: NotificationPreferences, key: string) => preferences[key] ?? key !== 'storyViews';

/** The preferences, loaded whenever their screen comes to the front. `onFail` says that a change wasn't saved. */
export function usePreferences(onFail: () => void) {
  const { settings: preferences, save } = useInstantSaves({
    name: ['notification-preferences'],
    load,
    enabled: useIsFocused(),
    gcTime: 0,
  });

  const setPreference = (key: string, on: boolean) =>
    save(
      (held) => ({ ...held, [key]: on }),
      async () => {
        const { data } = await apiClient.put(PATH, { [key]: on });
        const answered = v.safeParse(Answered, data);
        // The server may change others along.
        return (held) => ({ ...held, ...(answered.success && answered.output.preferences) });
      },
      (error) => !isDropped(error) && onFail(),
    );
  return { preferences, setPreference };
}
