import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { clock } from '#/core/clock';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { LibraryItem } from '#/platform/photoLibrary';
import { Chip } from '#/ui/Chip';
import { EmptyState } from '#/ui/EmptyState';
import { PagedList } from '#/ui/PagedList';
import { useGallery } from './useGallery';

const TRY_ALL = 'Try All to see everything on this device.';

const filters = [
  { key: 'all', label: 'All', title: 'Nothing here yet', hint: 'Photos and videos on this device will appear here.' },
  { key: 'image', label: 'Photos', title: 'No photos here', hint: TRY_ALL },
  { key: 'video', label: 'Videos', title: 'No videos here', hint: TRY_ALL },
] as const;

/** The photos and videos on this device; a tap starts a reel with one. */
export function GalleryShow() {
  const navigation = useNavigation();
  const { access, filter, setFilter, list } = useGallery();
  const open = ({ id, kind }: LibraryItem) => navigation.navigate('NewReelcamera', { picture: id, imagetype: kind });
  const { title, hint } = filters.find(({ key }) => key === filter)!;
  return (
    <>
      <View style={styles.chips}>
        {filters.map(({ key, label }) => (
          <Chip key={key} title={label} strong selected={key === filter} onPress={() => setFilter(key)} />
        ))}
      </View>
      {access ? (
        <PagedList
          key={filter}
          list={list}
          numColumns={3}
          keyExtractor={(item) => item.id}
          renderItem={({ item }) => <Tile item={item} onPress={() => open(item)} />}
          empty={<EmptyState icon="images-outline" title={title} message={hint} />}
        />
      ) : null}
    </>
  );
}

const Tile = ({ item, onPress }: { item: LibraryItem; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t(item.kind === 'video' ? 'Video' : 'Photo')}
    onPress={onPress}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
  >
    <Image source={{ uri: item.thumbnail }} contentFit="cover" recyclingKey={item.id} style={styles.picture} />
    {item.kind === 'video' ? (
      <View style={styles.length}>
        <Ionicons name="videocam" size={12} color={V.text} />
        {item.seconds ? <Text style={styles.lengthText}>{clock(item.seconds)}</Text> : null}
      </View>
    ) : null}
  </Pressable>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', gap: D.space.sm, padding: D.space.md, paddingTop: D.space.sm },
  tile: { width: '33.333%', aspectRatio: 1, padding: 2 },
  pressed: { opacity: 0.7 },
  picture: { flex: 1, borderRadius: D.radius.sm, backgroundColor: D.fill },
  length: {
    position: 'absolute',
    bottom: 8,
    end: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: D.radius.sm,
    backgroundColor: V.scrimStrong,
  },
  lengthText: { ...V.font.railCount, fontSize: 11 },
});
