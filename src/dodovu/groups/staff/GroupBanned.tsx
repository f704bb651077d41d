import { FlatList, StyleSheet, View } from 'react-native';
import { confirmThen } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { alertAs } from '../groups';
import { listBanned, unbanMember } from '../groupsApi';
import { Failed, PersonLine, Waiting } from './parts';

/** Who is blocked from the group. */
export function GroupBanned({ groupId }: { groupId: string }) {
  const { data, error, fetching, reload } = useServerData({
    name: ['group bans', groupId],
    load: () => listBanned(groupId),
  });
  const lift = useAction((userId: string) => unbanMember(groupId, userId).then(reload), alertAs('Could not lift ban'));
  const unban = (userId: string) =>
    confirmThen('Lift this ban?', 'They can request to join again. This does not restore membership.', 'Lift ban', () =>
      lift.run(userId),
    );

  if (error) return <Failed error={error} onRetry={reload} />;
  if (fetching || !data) return <Waiting />;
  return (
    <FlatList
      data={data.banned}
      keyExtractor={({ user }, index) => user?._id ?? String(index)}
      contentContainerStyle={styles.list}
      renderItem={({ item: { user, reason } }) => (
        <View style={styles.row}>
          <PersonLine
            user={user}
            line={reason}
            end={
              user && (
                <Button compact title="Lift ban" variant="grey" disabled={lift.busy} onPress={() => unban(user._id)} />
              )
            }
          />
        </View>
      )}
      ListEmptyComponent={
        <EmptyState
          icon="ban-outline"
          title="No banned members"
          message="Members banned from this group appear here."
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingVertical: D.space.sm },
  row: { backgroundColor: D.surface },
});
