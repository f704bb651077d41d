import { queryClient } from '#/core/query';
import { inTurn } from '#/platform/inTurn';
import { type Preferences, savePreference } from './notificationsApi';

const save = inTurn();

/** Switches at once, and back when the server didn't take it. Several go out in the order they were pressed. */
export async function changePreference(queryKey: unknown[], key: string, on: boolean) {
  const show = (value: boolean) =>
    queryClient.setQueryData<Preferences>(queryKey, (held) => ({ ...held, [key]: value }));
  show(on);
  try {
    await save(() => savePreference(key, on));
  } catch (error) {
    show(!on);
    throw error;
  }
}
