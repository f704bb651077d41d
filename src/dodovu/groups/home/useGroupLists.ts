import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { useServerData } from '#/core/useServerData';
import { groupError } from '../groups';
import { discoverGroups, joinGroup, myGroups, respondToInvite } from '../groupsApi';
import type { DodovuGroup, GroupMembershipStatus } from '../records';

const useMyGroups = (status: GroupMembershipStatus, enabled: boolean) =>
  useServerData({ name: ['my groups', status], load: async () => (await myGroups(status)).groups, enabled });

const joinedAs = (group: DodovuGroup, myStatus?: GroupMembershipStatus): DodovuGroup => ({
  ...group,
  myStatus,
  isMember: myStatus === 'active',
  memberCount: group.memberCount + Number(myStatus === 'active'),
});

/** The viewer's groups, invitations and requests, and the groups to discover: loaded anew at every return. */
export function useGroupLists() {
  const focused = useIsFocused();
  const joined = useMyGroups('active', focused);
  const invitations = useMyGroups('invited', focused);
  const requests = useMyGroups('pending', focused);
  const search = useSearchAsYouType({ delay: 350 });
  const { term } = search;
  // One name for all terms: the cards stay until the next answer is there.
  const found = useServerData({
    name: ['groups to discover'],
    load: async () => {
      const { groups } = await discoverGroups({ search: term, sort: term ? 'members' : 'active', limit: 30 });
      return { term, groups };
    },
    enabled: focused,
    gcTime: 0,
  });
  const [searched, setSearched] = useState(false);
  if (term && !searched) setSearched(true);
  const searchAgain = useEffectEvent(() => searched && void found.reload());
  useEffect(() => void searchAgain(), [term]);

  const [actionError, setActionError] = useState<unknown>();
  if (actionError && !focused) setActionError(undefined);

  const loadMine = () => Promise.all([joined.reload(), invitations.reload(), requests.reload()]);
  const loadAll = (how: 'reload' | 'refresh') => {
    setActionError(undefined);
    for (const list of [joined, invitations, requests, found]) void list[how]();
  };

  return {
    joined,
    invitations,
    requests,
    found,
    search,
    loadError: joined.error ?? found.error,
    actionMessage: actionError ? groupError(actionError) : '',
    onActionError: setActionError,
    reload: () => loadAll('reload'),
    refresh: () => loadAll('refresh'),
    refreshing: joined.refreshing || found.refreshing,

    async join({ _id }: DodovuGroup) {
      const { status } = await joinGroup(_id);
      found.change((now) => ({
        ...now,
        groups: now.groups.map((group) => (group._id === _id && !group.isMember ? joinedAs(group, status) : group)),
      }));
      void loadMine();
    },

    async answer({ _id }: DodovuGroup, accept: boolean) {
      await respondToInvite(_id, accept);
      invitations.change((groups) => groups.filter((group) => group._id !== _id));
      if (accept) await loadMine();
    },
  };
}

export type GroupLists = ReturnType<typeof useGroupLists>;
