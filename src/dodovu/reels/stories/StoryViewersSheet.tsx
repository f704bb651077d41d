import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { serverMessage } from '#/core/net/errors';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useNow } from '#/core/useNow';
import { useServerData } from '#/core/useServerData';
import { Avatar } from '#/ui/Avatar';
import { EmptyState } from '#/ui/EmptyState';
import { Sheet } from '#/ui/Sheet';
import { Spinner } from '#/ui/Spinner';
import { VerifiedMark } from '#/ui/VerifiedMark';
import { age } from './playlist';
import { fetchViewers, type Viewer } from './storiesApi';

interface StoryViewersSheetProps {
  storyId: string;
  viewerId?: string;
  onClose: () => void;
}

/** Who has seen the viewer's own story, loaded anew at every opening. */
export function StoryViewersSheet({ storyId, viewerId, onClose }: StoryViewersSheetProps) {
  const { height } = useWindowDimensions();
  const now = useNow();
  const { data, status, error, reload } = useServerData({
    name: ['story viewers', storyId],
    load: () => fetchViewers(storyId, viewerId),
    gcTime: 0,
  });
  const views = data?.views ?? 0;
  return (
    <Sheet visible onClose={onClose} title={views === 1 ? '1 view' : `${views} views`} scrolls={false}>
      {status === 'loading' ? (
        <Spinner style={styles.loading} />
      ) : !data ? (
        <EmptyState
          icon="cloud-offline-outline"
          title={serverMessage(error, 'Could not load viewers')}
          action="Try again"
          onAction={reload}
          style={styles.none}
        />
      ) : data.viewers.length ? (
        <FlatList
          data={data.viewers}
          keyExtractor={(viewer) => viewer._id}
          renderItem={({ item }) => <ViewerRow viewer={item} now={now} />}
          // With the sheet's head, 60 % of the screen.
          style={{ maxHeight: height * 0.6 - 72 }}
        />
      ) : (
        <EmptyState icon="eye-outline" title="No one has watched this yet." style={styles.none} />
      )}
    </Sheet>
  );
}

const ViewerRow = ({ viewer, now }: { viewer: Viewer; now: number }) => (
  <View style={styles.row}>
    <Avatar image={viewer.image} />
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text notranslate={!!viewer.name} numberOfLines={1} style={styles.name}>
          {viewer.name || 'Someone'}
        </Text>
        {viewer.verifiedBadge ? <VerifiedMark /> : null}
      </View>
      {viewer.at ? <Text style={D.font.meta}>{age(viewer.at, now, true)}</Text> : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  loading: { height: 180 },
  none: { paddingVertical: D.space.xxl },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  texts: { flex: 1, alignItems: 'flex-start' },
  line: { flexDirection: 'row', alignItems: 'center', gap: D.space.xs, maxWidth: '100%' },
  name: { ...D.font.name, flexShrink: 1 },
});
