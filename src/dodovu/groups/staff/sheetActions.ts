import { confirmThen, confirm } from '#/core/tell';
import { t } from '#/i18n/t';
import type { SheetAction } from '#/ui/ActionSheet';
import { alertAs } from '../groups';
import { removeMember, setRole, transferOwnership } from '../groupsApi';
import type { GroupMember, GroupRole } from '../records';
import { type MemberAction, memberActions } from './rights';

/** The rows of a member's sheet. `onChanged` runs after a refusal too: the viewer may have lost their own role. */
export function sheetActions(
  groupId: string,
  myRole: GroupRole | undefined,
  { user: { _id: userId, name }, role }: GroupMember,
  onChanged: () => void,
) {
  const act = (call: Promise<unknown>) => void call.catch(alertAs('Could not update')).then(onChanged);
  const rows: Record<MemberAction, SheetAction> = {
    transfer: {
      label: 'Transfer ownership',
      icon: 'key-outline',
      hint: 'Make this member the group owner',
      onPress: () =>
        confirmThen(
          'Transfer ownership?',
          t('{{name}} will own this group. You will remain an admin.', { name }),
          'Transfer',
          () => act(transferOwnership(groupId, userId)),
        ),
    },
    admin: {
      label: 'Make admin',
      icon: 'shield-checkmark-outline',
      hint: 'Can manage members, posts and settings',
      onPress: () => act(setRole(groupId, userId, 'admin')),
    },
    moderator: {
      label: 'Make moderator',
      icon: 'shield-half-outline',
      hint: 'Can review requests and posts',
      onPress: () => act(setRole(groupId, userId, 'moderator')),
    },
    member: {
      label: role === 'admin' ? 'Remove as admin' : 'Remove as moderator',
      icon: 'person-outline',
      onPress: () => act(setRole(groupId, userId, 'member')),
    },
    remove: {
      label: 'Remove from group',
      icon: 'person-remove-outline',
      hint: 'They can ask to join again',
      danger: true,
      onPress: async () => {
        if (await confirm(t('Remove {{name}}?', { name }), undefined, 'Remove')) act(removeMember(groupId, userId));
      },
    },
    block: {
      label: 'Block from group',
      icon: 'ban-outline',
      hint: "They can't find or join it again",
      danger: true,
      onPress: async () => {
        if (
          await confirm(t('Block {{name}}?', { name }), 'They will be removed and cannot ask to join again.', 'Block')
        )
          act(removeMember(groupId, userId, true));
      },
    },
  };
  return memberActions(myRole, role).map((action) => rows[action]);
}
