import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { PersonSummary } from '#/dodovu/profile/records';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { EmptyState } from '#/ui/EmptyState';
import { SearchField } from '#/ui/form/SearchField';
import { Button } from '#/ui/form/Button';
import { PagedList } from '#/ui/PagedList';
import { Screen } from '#/ui/Screen';
import { nameHas } from '../inbox/conversationRules';
import { PersonLine, personRow } from '../inbox/PersonLine';
import { Tile } from '../inbox/Strip';
import { useFollowed } from '../inbox/useFollowed';
import { AddGroupForm } from './AddGroupForm';

/** The people whom the user follows, as far as their names hold `search`. */
function useCandidates(me: string, search: string) {
  const list = useFollowed(me, 'members');
  const { ended, moreFailed, more } = list;
  // Who is searched for may be on a later page.
  useEffect(() => {
    if (search && !ended && !list.loadingMore) more();
  });
  const rows = list.rows.filter(({ name }) => nameHas(name, search));
  const looking = !ended && (search || list.loadingMore || moreFailed);
  const undecided = list.status === 'ready' && !rows.length && looking;
  return { ...list, rows, status: !undecided ? list.status : moreFailed ? 'failed' : 'loading' } as const;
}

/** Chooses the members of a new group. */
export default function AddNewgroupscreen({ navigation }: ScreenProps<'AddNewgroupscreen'>) {
  const { user } = useUser();
  const [search, setSearch] = useState('');
  const [chosen, setChosen] = useState<PersonSummary[]>([]);
  const [naming, setNaming] = useState(false);
  const people = useCandidates(user?._id ?? '', search);

  const isChosen = ({ _id }: PersonSummary) => chosen.some((one) => one._id === _id);
  const toggle = (person: PersonSummary) =>
    setChosen(isChosen(person) ? chosen.filter(({ _id }) => _id !== person._id) : [...chosen, person]);

  function leave() {
    setNaming(false);
    navigation.popTo('CreateGroup', { userid: user?._id, userinfo: user });
  }

  return (
    <Screen
      title={chosen.length ? `New Group (${chosen.length})` : 'New Group'}
      actions={
        <Button
          compact
          title="Next"
          loading={people.status === 'loading' || people.loadingMore}
          onPress={() => (chosen.length ? setNaming(true) : alert('Select the Member from List'))}
          style={styles.next}
        />
      }
    >
      {chosen.length ? <Chosen people={chosen} onRemove={toggle} /> : null}
      <SearchField placeholder="Search friends" value={search} onChangeText={setSearch} style={styles.search} />
      <PagedList
        list={people}
        keyExtractor={(person) => person._id}
        renderItem={({ item }) => <Candidate person={item} chosen={isChosen(item)} onPress={() => toggle(item)} />}
        empty={<EmptyState icon="people-outline" title="No friends found. Try another search." />}
      />
      {naming ? <AddGroupForm users={chosen} onClose={leave} /> : null}
    </Screen>
  );
}

function Marked({ image, icon }: { image?: string; icon?: 'checkmark-circle' | 'close-circle' }) {
  return (
    <View>
      <Avatar image={image} size={48} />
      {icon ? (
        <View style={styles.mark}>
          <Ionicons name={icon} size={20} color={icon === 'close-circle' ? D.textSecondary : D.primary} />
        </View>
      ) : null}
    </View>
  );
}

function Chosen({ people, onRemove }: { people: PersonSummary[]; onRemove: (person: PersonSummary) => void }) {
  const strip = useRef<ScrollView>(null);
  const cut = (letters: string[]) => (letters.length > 9 ? `${letters.slice(0, 9).join('')}...` : letters.join(''));
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={() => strip.current?.scrollToEnd()}
      style={styles.chosen}
      contentContainerStyle={styles.chosenContent}
    >
      {people.map((person) => (
        <Tile
          key={person._id}
          name={cut([...person.name])}
          label={`${t('Remove')}: ${person.name}`}
          onPress={() => onRemove(person)}
        >
          <Marked image={person.image} icon="close-circle" />
        </Tile>
      ))}
    </ScrollView>
  );
}

const Candidate = ({ person, chosen, onPress }: { person: PersonSummary; chosen: boolean; onPress: () => void }) => (
  <Pressable
    role="checkbox"
    aria-checked={chosen}
    onPress={onPress}
    style={({ pressed }) => [personRow, pressed && { backgroundColor: D.page }]}
  >
    <Marked image={person.image} icon={chosen ? 'checkmark-circle' : undefined} />
    <PersonLine name={person.name} hint={chosen ? 'Added to group' : 'Tap to add'} />
  </Pressable>
);

const styles = StyleSheet.create({
  next: { paddingHorizontal: D.space.lg },
  search: { marginHorizontal: D.space.lg, marginVertical: D.space.sm },
  chosen: { flexGrow: 0, flexShrink: 0 },
  chosenContent: { paddingHorizontal: D.space.xs, paddingTop: D.space.md },
  mark: {
    position: 'absolute',
    bottom: -3,
    end: -5,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.surface,
  },
});
