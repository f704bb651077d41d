import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useNow } from '#/core/useNow';
import { Avatar } from '#/ui/Avatar';
import { Chip } from '#/ui/Chip';
import { EmptyState } from '#/ui/EmptyState';
import { SearchField } from '#/ui/form/SearchField';
import { IconButton } from '#/ui/IconButton';
import { Screen } from '#/ui/Screen';
import { chatParamsForPerson, type ChatPerson } from '../chatParams';
import { ConversationRow } from './ConversationRow';
import { CATEGORIES, type Category, narrow, timeOf } from './conversationRules';
import { Footer } from './Footer';
import { OnlineAvatar } from './OnlineAvatar';
import { SearchModal } from './SearchModal';
import { ActionTile, Strip, Tile } from './Strip';
import { belowHeader, headerButton, TabHeader } from './TabHeader';
import { useConversations } from './useConversations';
import { useFollowed } from './useFollowed';

const emptyTitles = { All: 'No chats yet', Unread: "You're all caught up", Groups: 'No group chats yet' };

export default function ChatScreen({ navigation }: ScreenProps<'ChatScreen'>) {
  const { user } = useUser();
  const me = user?._id ?? '';
  const conversations = useConversations(me);
  const now = useNow();
  const [search, setSearch] = useState('');
  const [category, setCategory] = useState<Category>('All');
  const [finding, setFinding] = useState(false);
  const findPeople = () => setFinding(true);

  function chatWith(person: ChatPerson) {
    setFinding(false);
    navigation.navigate('ChatDetails', chatParamsForPerson(me, person));
  }

  return (
    <Screen footer={<Footer />}>
      <FlatList
        data={narrow(conversations, search, category)}
        keyExtractor={(row) => row._id}
        renderItem={({ item }) => <ConversationRow row={item} time={timeOf(item.lastMsg?.createdAt, now)} />}
        windowSize={7}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <>
            <TabHeader title="Chats" start={<Avatar image={user?.image} size={38} />}>
              <IconButton {...headerButton} icon="create-outline" label="New message" onPress={findPeople} />
            </TabHeader>
            <SearchField placeholder="Search" value={search} onChangeText={setSearch} style={belowHeader} />
            <CategoryFilter selected={category} onSelect={setCategory} />
            <StoryList me={me} onNew={findPeople} onChoose={chatWith} />
          </>
        }
        ListEmptyComponent={
          <EmptyState
            icon="chatbubbles-outline"
            title={search ? 'No chats match your search' : emptyTitles[category]}
            message="Tap the pencil to start a conversation."
          />
        }
      />
      {finding ? <SearchModal onClose={() => setFinding(false)} onChoose={chatWith} /> : null}
    </Screen>
  );
}

const CategoryFilter = ({ selected, onSelect }: { selected: Category; onSelect: (category: Category) => void }) => (
  <View style={styles.chips}>
    {CATEGORIES.map((one) => (
      <Chip key={one} title={one} selected={one === selected} onPress={() => onSelect(one)} />
    ))}
  </View>
);

interface StoryListProps {
  me: string;
  onNew: () => void;
  onChoose: (person: ChatPerson) => void;
}

function StoryList({ me, onNew, onChoose }: StoryListProps) {
  const followed = useFollowed(me, 'strip');
  return (
    <Strip
      list={followed}
      first={<ActionTile icon="add" title="New chat" label="Start a new chat" onPress={onNew} />}
      tile={(person) => (
        <Tile name={person.name.split(' ')[0]} onPress={() => onChoose(person)}>
          <OnlineAvatar image={person.image} userId={person._id} />
        </Tile>
      )}
    />
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingBottom: D.space.sm },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: D.space.sm,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.xs,
  },
});
