import { ActivityIndicator, FlatList, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { AlertText } from '#/ui/AlertText';
import { SearchField } from '#/ui/form/SearchField';
import { Sheet } from '#/ui/Sheet';
import { TrackRow } from './music/TrackRow';
import { useMusicSheet } from './music/useMusicSheet';
import type { MusicTrack } from './musicTrack';

interface MusicModalProps {
  visible?: boolean;
  onClose?: () => void;
  /** "Use" was pressed; `onClose` follows. */
  takeMusictoparents?: (track: MusicTrack) => void;
}

/** The music library. Each opening starts afresh; whoever opens it plays and keeps the chosen track. */
export const MusicModal = ({ visible, ...props }: MusicModalProps) => (visible ? <Library {...props} /> : null);

/** The sheet's grabber and title. */
const HEAD = 72;

function Library({ onClose, takeMusictoparents }: MusicModalProps) {
  const { height } = useWindowDimensions();
  const { typed, setTyped, term, list, tracks, preview, unplayable, toggle } = useMusicSheet();
  const loading = list.status === 'loading' || list.loadingMore;
  const close = () => {
    preview.stop();
    onClose?.();
  };
  const use = (track: MusicTrack) => {
    preview.stop();
    takeMusictoparents?.(track);
    onClose?.();
  };
  return (
    <Sheet visible dark title="Add music" closeLabel="Close music" scrolls={false} onClose={close}>
      <View style={{ height: height * 0.78 - HEAD, flexShrink: 1 }}>
        <SearchField
          dark
          placeholder="Search music"
          clearLabel="Clear search"
          value={typed}
          onChangeText={setTyped}
          style={styles.search}
        />
        {list.error ? (
          <View style={styles.problem}>
            <AlertText style={styles.pink}>Could not load music. Check your connection.</AlertText>
            <Pressable accessibilityRole="button" onPress={list.retry}>
              <Text style={V.font.name}>Try again</Text>
            </Pressable>
          </View>
        ) : null}
        {unplayable ? (
          <View style={styles.problem}>
            <AlertText notranslate style={styles.pink}>
              {t('Could not play "{{track}}".', { track: unplayable.musicname })}
            </AlertText>
          </View>
        ) : null}
        <FlatList
          // What is found is read from its top.
          key={term}
          data={tracks}
          keyExtractor={(track) => track._id}
          renderItem={({ item }) => (
            <TrackRow
              track={item}
              preparing={preview.loading && preview.track?._id === item._id}
              playing={preview.playing && preview.track?._id === item._id}
              onToggle={() => toggle(item)}
              onUse={() => use(item)}
            />
          )}
          initialNumToRender={20}
          keyboardShouldPersistTaps="handled"
          onEndReached={list.more}
          onEndReachedThreshold={0.4}
          ListEmptyComponent={
            list.status === 'ready' ? (
              <Text style={styles.empty}>{typed ? 'No music matches that search.' : 'No music available yet.'}</Text>
            ) : null
          }
          ListFooterComponent={<View style={styles.end}>{loading ? <ActivityIndicator color={V.text} /> : null}</View>}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: V.space.lg, marginBottom: V.space.sm },
  problem: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: V.space.md,
    paddingHorizontal: V.space.lg,
    paddingVertical: V.space.sm,
  },
  pink: { flexShrink: 1, fontSize: 13, color: '#FF8FAB' },
  empty: { ...V.font.body, color: V.textSecondary, textAlign: 'center', padding: 40 },
  end: { height: 48, justifyContent: 'center' },
});
