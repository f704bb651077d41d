import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import type { ScreenProps } from '#/core/navigation/route';
import { isDropped } from '#/core/net/http';
import { alert, confirm } from '#/core/tell';
import { renewTop, usePagedList } from '#/core/usePagedList';
import { isRemoved } from '#/dodovu/feed/removedPosts';
import { asNoun } from '#/i18n/t';
import { EmptyState } from '#/ui/EmptyState';
import { PagedList } from '#/ui/PagedList';
import { Screen } from '#/ui/Screen';
import { Tabs } from '#/ui/Tabs';
import { PostTile } from '../tiles/PostTile';
import { TileRow } from '../tiles/TileRow';
import { inRows } from '../tiles/tiles';
import { fetchSaved, removeSaved, type SavedKind } from './savedApi';

const tabs = [
  { key: 'all', label: 'All' },
  { key: 'Post', label: 'Posts' },
  { key: 'Reel', label: 'Reels' },
] as const;

export default function SavedReelsScreen({ navigation }: ScreenProps<'SavedReelsScreen'>) {
  const [tab, setTab] = useState<SavedKind>('all');
  const list = usePagedList({
    name: ['saved', tab],
    load: (page, signal) => fetchSaved(tab, Number(page ?? 1), signal),
    idOf: (post) => post._id,
    merge: renewTop,
    gone: isRemoved,
    enabled: useIsFocused(),
    gcTime: 0,
  });

  async function unsave(postId: string) {
    if (!(await confirm('Remove from saved?', undefined, 'Remove'))) return;
    await removeSaved(postId).then(
      () => list.remove(postId),
      (error) => !isDropped(error) && alert('Could not remove', 'Please try again.'),
    );
  }

  return (
    <Screen title={asNoun('Saved')}>
      <Tabs tabs={tabs} value={tab} onChange={setTab} />
      <PagedList
        list={list}
        data={inRows(list.rows)}
        renderItem={({ item }) => (
          <TileRow gap={3} shape={1.3}>
            {item.map((post) => (
              <PostTile
                key={post._id}
                post={post}
                untitled="Saved item"
                onPress={() => navigation.navigate('ShowReel', { reel: [post] })}
                onLongPress={() => void unsave(post._id)}
              />
            ))}
          </TileRow>
        )}
        windowSize={5}
        empty={
          <EmptyState
            icon="bookmark-outline"
            title="Nothing saved yet"
            message="Tap Save on a post or reel to keep it here. Long-press to remove."
          />
        }
      />
    </Screen>
  );
}
