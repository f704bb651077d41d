import { useState } from 'react';
import { HttpError } from '#/core/net/http';
import { confirm } from '#/core/tell';
import { renewTop, usePagedList } from '#/core/usePagedList';
import { isRemoved } from '#/dodovu/feed/removedPosts';
import { settlePosts } from '#/dodovu/feed/settlePosts';
import type { MenuEntry } from '#/ui/Menu';
import { alertAs, isStaff } from '../groups';
import { groupFeed, pinGroupPost, removeGroupPost } from '../groupsApi';
import type { DodovuGroup, GroupPost } from '../records';

/** The posts of a group in pages, and what the viewer may do with each. */
export function useDiscussion(group: DodovuGroup, viewerId: string, focused: boolean) {
  const [refused, setRefused] = useState(false);
  const loadPage = (page: number) => {
    const settle = settlePosts(viewerId);
    return groupFeed(group._id, page).then(
      ({ items, pages }) => {
        setRefused(false);
        items.forEach(settle);
        return { rows: items, next: page < pages ? page + 1 : undefined };
      },
      (error) => {
        if (!(error instanceof HttpError && error.status === 403)) throw error;
        setRefused(true);
        return { rows: [] };
      },
    );
  };
  const list = usePagedList<GroupPost>({
    name: ['group posts', group._id],
    load: (next = 1) => loadPage(Number(next)),
    idOf: (post) => post._id,
    merge: renewTop,
    gone: isRemoved,
    enabled: focused && group.canView,
    gcTime: 0,
  });

  const { remove: dropRow, refresh } = list;
  const feature = ({ _id, groupPinned }: GroupPost) =>
    pinGroupPost(group._id, _id, !groupPinned).then(refresh, alertAs('Could not change'));

  const remove = async ({ _id }: GroupPost, verb: 'Delete' | 'Remove') => {
    if (!(await confirm(`${verb} post?`, undefined, verb))) return;
    await removeGroupPost(group._id, _id).then(() => dropRow(_id), alertAs('Could not remove'));
  };

  const actionsFor = (post: GroupPost) => {
    const own = post.userInfo?.userid === viewerId;
    const verb = own ? 'Delete' : 'Remove';
    const actions: MenuEntry[] = [];
    if (isStaff(group)) {
      const label = post.groupPinned ? 'Unfeature post' : 'Feature post';
      actions.push({ label, icon: 'pin-outline', onPress: () => void feature(post) });
    }
    if (isStaff(group) || own)
      actions.push({
        label: `${verb} post`,
        icon: 'trash-outline',
        danger: true,
        onPress: () => void remove(post, verb),
      });
    return actions;
  };

  return { list, locked: refused || !group.canView, actionsFor };
}
