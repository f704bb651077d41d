import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useNow } from '#/core/useNow';
import { t } from '#/i18n/t';
import { ActionSheet } from '#/ui/ActionSheet';
import { ROLE_LABEL } from '../groups';
import type { GroupMember, GroupRole } from '../records';
import { useMembers } from '../useGroup';
import { ago } from '../when';
import { PersonLine, StaffList } from './parts';
import { memberActions } from './rights';
import { sheetActions } from './sheetActions';

function lineOf({ role, joinedAt }: GroupMember, now: number) {
  const label = role === 'owner' ? 'Admin · Group creator' : ROLE_LABEL[role];
  const when = ago(joinedAt, now);
  return label ? t(label) : when && t('Joined {{when}}', { when });
}

interface MembersProps {
  groupId: string;
  myRole?: GroupRole;
  /** Loads anew whatever else the console shows. */
  onRefresh: () => void;
}

export function Members({ groupId, myRole, onRefresh }: MembersProps) {
  const members = useMembers(groupId);
  const now = useNow();
  // The member stays while the sheet fades out.
  const [sheet, setSheet] = useState<{ member: GroupMember; open: boolean }>();
  const reload = () => {
    onRefresh();
    void members.reload();
  };
  return (
    <>
      <StaffList
        from={members}
        onRefresh={onRefresh}
        renderRow={(member) => {
          const acts = memberActions(myRole, member.role).length > 0;
          return (
            <Pressable
              accessibilityRole={acts ? 'button' : undefined}
              disabled={!acts}
              onPress={() => setSheet({ member, open: true })}
              style={({ pressed }) => ({ backgroundColor: pressed ? D.page : D.surface })}
            >
              <PersonLine
                user={member.user}
                line={lineOf(member, now)}
                end={acts ? <Ionicons name="ellipsis-horizontal" size={20} color={D.textSecondary} /> : null}
              />
            </Pressable>
          );
        }}
      />
      {sheet ? (
        <ActionSheet
          visible={sheet.open}
          title={sheet.member.user.name}
          actions={sheetActions(groupId, myRole, sheet.member, reload)}
          onClose={() => setSheet({ ...sheet, open: false })}
        />
      ) : null}
    </>
  );
}
