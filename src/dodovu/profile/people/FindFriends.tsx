import type { ScreenProps } from '#/core/navigation/route';
import { alert } from '#/core/tell';
import { EmptyState } from '#/ui/EmptyState';
import { IconButton } from '#/ui/IconButton';
import { PagedList } from '#/ui/PagedList';
import { Screen } from '#/ui/Screen';
import { useFollow } from '../follow';
import { FollowButton } from '../FollowButton';
import { PersonRow } from './PersonRow';
import { useStrangers } from './useStrangers';

export default function FindFriends({ navigation }: ScreenProps<'FindFriends'>) {
  const list = useStrangers();
  return (
    <Screen
      title="Find Friends"
      actions={<IconButton icon="search" label="Search" onPress={() => alert('Search Clicked')} />}
    >
      <PagedList
        list={list}
        keyExtractor={(person) => person._id}
        renderItem={({ item }) => (
          <PersonRow
            person={item}
            avatar={80}
            caption="People you may know"
            onPress={() => navigation.navigate('MyWall', { userid: item._id })}
          >
            <Follow personId={item._id} />
          </PersonRow>
        )}
        empty={<EmptyState icon="people-outline" title="Nobody to suggest right now" />}
      />
    </Screen>
  );
}

function Follow({ personId }: { personId: string }) {
  const { state, follow } = useFollow(personId, { optimistic: true });
  return <FollowButton state={state} disabled={state !== 'none'} onPress={follow} />;
}
