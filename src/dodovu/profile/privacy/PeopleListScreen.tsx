import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { dropsRow } from '#/ui/doubleTap';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { PagedList } from '#/ui/PagedList';
import { Screen } from '#/ui/Screen';
import { PersonRow } from '../people/PersonRow';
import { usePeopleList } from './usePeopleList';

const modes = {
  requests: {
    title: 'Follow requests',
    failed: 'Could not load follow requests',
    empty: {
      icon: 'person-add-outline',
      title: 'No pending requests',
      message: "When someone asks to follow you, they'll appear here.",
    },
    buttons: [
      { title: 'Confirm', variant: 'primary', action: 'accept' },
      { title: 'Delete', variant: 'grey', action: 'reject' },
    ],
  },
  blocked: {
    title: 'Blocked accounts',
    failed: 'Could not load blocked accounts',
    empty: {
      icon: 'ban-outline',
      title: "You haven't blocked anyone",
      message: "Blocked accounts can't find your profile or message you.",
    },
    buttons: [{ title: 'Unblock', variant: 'grey', action: 'unblock' }],
  },
} as const;

export default function PeopleListScreen({ route }: ScreenProps<'PeopleList'>) {
  const mode = route.params?.mode === 'blocked' ? 'blocked' : 'requests';
  const { title, failed, empty, buttons } = modes[mode];
  const { list, act, busy } = usePeopleList(mode, failed);
  return (
    <Screen title={title}>
      <PagedList
        list={list}
        keyExtractor={(person) => person._id}
        renderItem={({ item }) => (
          <PersonRow person={item}>
            {buttons.map(({ action, ...button }) => (
              <Button
                key={action}
                compact
                {...button}
                disabled={busy}
                onPress={dropsRow(() => act(item, action))}
                style={{ paddingHorizontal: 10 }}
              />
            ))}
          </PersonRow>
        )}
        contentContainerStyle={{ paddingVertical: D.space.xs }}
        failed={failed}
        empty={<EmptyState {...empty} />}
      />
    </Screen>
  );
}
