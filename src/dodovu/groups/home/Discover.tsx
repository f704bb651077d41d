import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { RefreshControl } from '#/platform/RefreshControl';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { SearchField } from '#/ui/form/SearchField';
import { LoadFailed } from '#/ui/LoadFailed';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { GroupCover } from '../GroupCover';
import { PrivacyLine } from '../PrivacyLine';
import type { DodovuGroup } from '../records';
import type { TabProps } from './YourGroups';

export function Discover({ lists, failure, onOpen, onCreate }: TabProps) {
  const { found, search } = lists;
  const empty = () => {
    if (found.error) return <LoadFailed title={failure} error={found.error} onRetry={lists.reload} />;
    if (!found.data) return <Spinner style={styles.loading} />;
    if (found.data.term)
      return <EmptyState icon="search-outline" title="No groups match your search" message="Try another word." />;
    return (
      <EmptyState
        icon="search-outline"
        title="No groups yet"
        message="Be the first — start a group for something you care about."
      >
        <Button title="Create group" onPress={onCreate} />
      </EmptyState>
    );
  };
  return (
    <FlatList
      data={found.data?.groups}
      keyExtractor={(group) => group._id}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={4}
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl refreshing={lists.refreshing} onRefresh={lists.refresh} color={D.primary} />}
      ListHeaderComponent={
        <SearchField
          placeholder="Search groups"
          maxLength={100}
          value={search.typed}
          onChangeText={search.setTyped}
          onSubmitEditing={() => search.submit()}
        />
      }
      ListEmptyComponent={empty()}
      renderItem={({ item }) => <Card group={item} lists={lists} onOpen={onOpen} />}
    />
  );
}

function Card({ group, lists, onOpen }: Pick<TabProps, 'lists' | 'onOpen'> & { group: DodovuGroup }) {
  const { run: join, busy } = useAction(() => lists.join(group), lists.onActionError);
  const open = () => onOpen(group);
  // Rules and requests are dealt with on the group's own screen.
  const joinsHere = group.visibility === 'public' && !group.rulesCount;
  return (
    <View style={styles.card}>
      <Pressable accessibilityRole="button" onPress={open} style={({ pressed }) => pressed && { opacity: 0.8 }}>
        <GroupCover group={group} height={120} />
        <View style={styles.texts}>
          <UserText numberOfLines={2} style={D.font.title}>
            {group.name}
          </UserText>
          <PrivacyLine group={group} />
          {group.description ? (
            <UserText numberOfLines={2} style={styles.description}>
              {group.description}
            </UserText>
          ) : null}
        </View>
      </Pressable>
      {group.myStatus === 'active' ? (
        <Button compact variant="grey" title="View group" onPress={open} style={styles.button} />
      ) : group.myStatus === 'pending' ? (
        <Button compact variant="grey" title="Request sent" icon="time-outline" disabled style={styles.button} />
      ) : (
        <Button compact title="Join group" disabled={busy} onPress={joinsHere ? join : open} style={styles.button} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: D.space.md, padding: D.space.lg, paddingTop: D.space.xs },
  loading: { flexGrow: 1 },
  card: { overflow: 'hidden', borderRadius: D.radius.lg, borderWidth: 1, borderColor: D.hairline },
  texts: { gap: D.space.xs, padding: D.space.md },
  description: { ...D.font.body, fontSize: 14, lineHeight: 19 },
  button: { marginHorizontal: D.space.md, marginBottom: D.space.md },
});
