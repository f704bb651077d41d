import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { IconButton } from '#/ui/IconButton';
import { Screen } from '#/ui/Screen';
import { Tabs } from '#/ui/Tabs';
import { groupError } from '../groups';
import type { DodovuGroup } from '../records';
import { Discover } from './Discover';
import { useGroupLists } from './useGroupLists';
import { YourGroups } from './YourGroups';

const tabs = [
  { key: 'yours', label: 'Your groups' },
  { key: 'discover', label: 'Discover' },
] as const;

/** The viewer's groups, and others to join. */
export default function GroupsHome({ navigation }: ScreenProps<'Groups'>) {
  const [tab, setTab] = useState<'yours' | 'discover'>('yours');
  const lists = useGroupLists();
  const create = () => navigation.navigate('CreateDodovuGroup');
  const open = (group: DodovuGroup) => navigation.navigate('GroupScreen', { groupId: group._id, group });
  // Without the record of the invitation, which is out of date by now.
  const openJoined = (groupId: string) => navigation.isFocused() && navigation.navigate('GroupScreen', { groupId });

  const loadMessage = lists.loadError ? groupError(lists.loadError, 'Could not load groups') : '';
  // A tab without rows has the room to say it itself.
  const hasRows = !!(tab === 'yours' ? lists.joined.data : lists.found.data?.groups)?.length;
  const problem = lists.actionMessage || (hasRows && loadMessage);
  const shared = { lists, failure: loadMessage, onOpen: open, onCreate: create };

  return (
    <Screen
      title="Groups"
      actions={<IconButton icon="add" label="Create group" disc={36} fill={D.fill} onPress={create} />}
    >
      <Tabs tabs={tabs} value={tab} onChange={setTab} badges={{ yours: lists.invitations.data?.length }} />
      {problem ? (
        <Pressable accessibilityRole="button" onPress={lists.reload} style={styles.problem}>
          <Text style={styles.message}>{problem}</Text>
          <Text style={styles.retry}>Try again</Text>
        </Pressable>
      ) : null}
      {tab === 'yours' ? (
        <YourGroups {...shared} onJoined={openJoined} onDiscover={() => setTab('discover')} />
      ) : (
        <Discover {...shared} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  problem: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    marginHorizontal: D.space.lg,
    marginVertical: D.space.xs,
    padding: D.space.md,
    borderRadius: D.radius.lg,
    backgroundColor: D.dangerSoft,
  },
  message: { ...D.font.meta, flex: 1, color: D.danger },
  retry: { ...D.font.action, color: D.danger },
});
