import Ionicons from '@expo/vector-icons/Ionicons';
import { FlatList, Pressable, StyleSheet } from 'react-native';
import { foldedNameOf, foldName } from '#/core/fold';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Avatar } from '#/ui/Avatar';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { SearchField } from '#/ui/form/SearchField';
import { Loaded } from '#/ui/Loaded';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import { loadError } from '../groups';
import { useInvitations } from './useInvitations';

interface InviteSheetProps {
  groupId: string;
  /** Held by the screen: it is still there when the sheet opens again. */
  search: string;
  onSearch: (text: string) => void;
  onClose: () => void;
}

export function InviteSheet({ groupId, search, onSearch, onClose }: InviteSheetProps) {
  const { people, ticked, toggle, send, sending } = useInvitations(groupId, onClose);
  const wanted = foldName(search);
  return (
    <Sheet
      visible
      tall
      scrolls={false}
      title="Invite people"
      onClose={onClose}
      footer={<Button title="Send" disabled={!ticked.length} loading={sending} onPress={send} style={styles.send} />}
    >
      <SearchField
        placeholder="Search people you follow"
        value={search}
        onChangeText={onSearch}
        style={styles.search}
      />
      <Loaded from={people} failed={loadError(people.error)}>
        {(all) => (
          <FlatList
            key={wanted}
            data={all.filter((person) => foldedNameOf(person).includes(wanted))}
            extraData={ticked}
            keyExtractor={(person) => person._id}
            keyboardShouldPersistTaps="handled"
            style={styles.list}
            ListEmptyComponent={
              <EmptyState
                icon="people-outline"
                title="Nobody to invite yet"
                message="Follow people to invite them to your groups."
              />
            }
            renderItem={({ item: { _id, name, image } }) => {
              const on = ticked.includes(_id);
              return (
                <Pressable
                  role="checkbox"
                  aria-checked={on}
                  onPress={() => toggle(_id)}
                  style={({ pressed }) => [styles.row, pressed && { backgroundColor: D.page }]}
                >
                  <Avatar image={image} size={44} />
                  <UserText numberOfLines={1} style={styles.name}>
                    {name}
                  </UserText>
                  <Ionicons
                    name={on ? 'checkmark-circle' : 'ellipse-outline'}
                    size={26}
                    color={on ? D.primary : D.textTertiary}
                  />
                </Pressable>
              );
            }}
          />
        )}
      </Loaded>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: D.space.lg, marginBottom: D.space.sm },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: 6,
  },
  name: { ...D.font.name, flex: 1 },
  send: { marginHorizontal: D.space.lg, marginTop: D.space.sm },
});
