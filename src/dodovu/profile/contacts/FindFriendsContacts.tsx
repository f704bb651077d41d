import { ActivityIndicator, FlatList, StyleSheet, Text, View } from 'react-native';
import { openPerson } from '#/core/navigation/openPerson';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { EmptyState } from '#/ui/EmptyState';
import { FallbackScreen } from '#/ui/FallbackScreen';
import { Screen } from '#/ui/Screen';
import { stateOfRow, useFollow } from '../follow';
import { FollowButton } from '../FollowButton';
import { PersonRow } from '../people/PersonRow';
import type { PersonSummary } from '../records';
import { Explanation } from './Explanation';
import { stateOfReply } from './matching';
import { useContactMatching } from './useContactMatching';

const summaryOf = (count: number) =>
  count === 1 ? '1 person from your contacts is on Plendi' : `${count} people from your contacts are on Plendi`;

export default function FindFriendsContacts({ navigation }: ScreenProps<'FindFriendsContacts'>) {
  const { matching, run } = useContactMatching();
  const leave = () => navigation.goBack();
  return (
    <Screen title="Find friends">
      {matching.phase === 'working' ? (
        <View style={styles.working}>
          <ActivityIndicator size="large" color={D.primary} />
          <Text style={styles.progress}>{matching.progress}</Text>
        </View>
      ) : matching.phase === 'done' ? (
        <FlatList
          data={matching.people}
          keyExtractor={(person) => person._id}
          renderItem={({ item }) => (
            <PersonRow person={item} caption="" onPress={() => openPerson(navigation, item)}>
              <Follow person={item} />
            </PersonRow>
          )}
          contentContainerStyle={styles.people}
          ListHeaderComponent={
            matching.people.length ? <Text style={styles.summary}>{summaryOf(matching.people.length)}</Text> : null
          }
          ListEmptyComponent={
            <EmptyState
              icon="search-outline"
              title="No matches yet"
              message={`We checked ${matching.checked} numbers. None of them belong to people on Plendi — invite your friends to join!`}
            />
          }
        />
      ) : matching.phase === 'failed' ? (
        <FallbackScreen kind="server" onPrimary={run} secondaryLabel="Go back" onSecondary={leave} />
      ) : (
        <Explanation denied={matching.phase === 'denied'} onStart={run} onLeave={leave} />
      )}
    </Screen>
  );
}

function Follow({ person }: { person: PersonSummary }) {
  const { state, busy, follow } = useFollow(person._id, { known: stateOfRow(person), stateOf: stateOfReply });
  return <FollowButton state={state} loading={busy} disabled={state !== 'none'} onPress={follow} />;
}

const styles = StyleSheet.create({
  working: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: D.space.lg, padding: 32 },
  progress: { ...D.font.body, color: D.textSecondary, textAlign: 'center' },
  people: { flexGrow: 1, paddingBottom: D.space.sm },
  summary: { ...D.font.action, padding: D.space.lg, paddingBottom: D.space.sm },
});
