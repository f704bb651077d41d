import { useState } from 'react';
import { ActionSheet } from '#/ui/ActionSheet';
import { InviteSheet } from '../join/InviteSheet';
import { JoinSheet, RulesSheet } from '../join/JoinSheets';
import type { DodovuGroup } from '../records';
import type { Membership } from './useMembership';

interface GroupSheetsProps {
  group: DodovuGroup;
  /** The record is still a list's, which has no rules: joining and agreeing wait for them. */
  loading: boolean;
  membership: Membership;
}

/** Whichever of the group's sheets is open. */
export function GroupSheets({ group, loading, membership }: GroupSheetsProps) {
  const { sheet, open, close, busy } = membership;
  const [search, setSearch] = useState('');
  switch (sheet) {
    case 'join':
      return <JoinSheet group={group} busy={busy || loading} onSubmit={membership.join} onClose={() => close(sheet)} />;
    case 'rules':
      return (
        <RulesSheet group={group} busy={busy || loading} onAgree={membership.agree} onClose={() => close(sheet)} />
      );
    case 'invite':
      return <InviteSheet groupId={group._id} search={search} onSearch={setSearch} onClose={() => close(sheet)} />;
    case 'membership':
      return (
        <ActionSheet
          visible
          title={group.name}
          onClose={() => close(sheet)}
          actions={[
            group.rules.length > 0 && {
              label: 'Group rules',
              icon: 'document-text-outline',
              onPress: () => open('rules'),
            },
            { label: 'Leave group', icon: 'exit-outline', danger: true, onPress: membership.leave },
          ]}
        />
      );
  }
  return null;
}
