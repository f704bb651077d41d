import { useIsFocused } from '@react-navigation/native';
import { useServerData } from '#/core/useServerData';
import { byRank } from './groups';
import { getGroup, listMembers } from './groupsApi';

/** One group, the same on all its screens, loaded anew whenever one of them comes to the front. */
export const useGroup = (groupId: string) =>
  useServerData({
    name: ['group', groupId],
    load: async () => (await getGroup(groupId)).group,
    enabled: useIsFocused(),
    // Who comes back later may have joined or left: the record of the list they come from is the newer one.
    gcTime: 0,
  });

/** The first fifty members, the owner first. */
export const useMembers = (groupId: string, enabled = true) =>
  useServerData({
    name: ['group members', groupId],
    load: async () => byRank((await listMembers(groupId, { limit: 50 })).members),
    enabled,
  });
