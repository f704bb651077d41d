import Ionicons from '@expo/vector-icons/Ionicons';
import { memo, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useNameSearch } from '#/core/useNameSearch';
import type { PersonSummary } from '#/dodovu/profile/records';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { EmptyState } from '#/ui/EmptyState';
import { SearchField } from '#/ui/form/SearchField';
import { Button } from '#/ui/form/Button';
import { PagedList } from '#/ui/PagedList';
import { Screen } from '#/ui/Screen';
import { PersonLine, personRow } from '../inbox/PersonLine';
import { Tile } from '../inbox/Strip';
import { useFollowed } from '../inbox/useFollowed';
import { AddGroupForm } from './AddGroupForm';

/** Chooses the members of a new group. */
export default function AddNewgroupscreen({ navigation }: ScreenProps<'AddNewgroupscreen'>) {
  const { user } = useUser();
  const [search, setSearch] = useState('');
  const [chosen, setChosen] = useState<PersonSummary[]>([]);
  const [naming, setNaming] = useState(false);
  const people = useNameSearch(useFollowed(user?._id ?? '', 'members'), search);

  const isChosen = ({ _id }: PersonSummary) => chosen.some((one) => one._id === _id);
  const toggle = (person: PersonSummary) =>
    setChosen((now) => {
      const others = now.filter(({ _id }) => _id !== person._id);
      return others.length < now.length ? others : [...now, person];
    });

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
          // A search goes on through all pages: whoever has found somebody needn't wait for its end.
          loading={!search && (people.status === 'loading' || people.loadingMore)}
          onPress={() => (chosen.length ? setNaming(true) : alert('Select the Member from List'))}
          style={styles.next}
        />
      }
    >
      {chosen.length ? <Chosen people={chosen} onRemove={toggle} /> : null}
      <SearchField placeholder="Search friends" value={search} onChangeText={setSearch} style={styles.search} />
      <PagedList
        // What is found is read from its top.
        key={search}
        list={people}
        keyExtractor={(person) => person._id}
        renderItem={({ item }) => <Candidate person={item} chosen={isChosen(item)} onToggle={toggle} />}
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

interface CandidateProps {
  person: PersonSummary;
  chosen: boolean;
  onToggle: (person: PersonSummary) => void;
}

/** A search goes through page after page, and none of them draws it anew. */
const Candidate = memo(function Candidate({ person, chosen, onToggle }: CandidateProps) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={chosen}
      onPress={() => onToggle(person)}
      style={({ pressed }) => [personRow, pressed && { backgroundColor: D.page }]}
    >
      <Marked image={person.image} icon={chosen ? 'checkmark-circle' : undefined} />
      <PersonLine name={person.name} hint={chosen ? 'Added to group' : 'Tap to add'} />
    </Pressable>
  );
});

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
