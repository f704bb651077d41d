import { useIsFocused } from '@react-navigation/native';
import { useServerData } from '#/core/useServerData';
import { fetchProfile } from './peopleApi';

export const profileName = (id: string) => ['profile', id];

/** Somebody's profile, loaded whenever its screen comes to the front. */
export function useProfile(id: string) {
  const focused = useIsFocused();
  return useServerData({ name: profileName(id), load: (signal) => fetchProfile(id, signal), enabled: focused && !!id });
}
