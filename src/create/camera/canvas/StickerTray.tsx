import { Image } from 'expo-image';
import { FlatList, Pressable, StyleSheet } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { Spinner } from '#/ui/Spinner';
import { getStickers } from './stickersApi';

/** Each opening asks for the catalogue until it is there. */
export function StickerTray({ onPick }: { onPick: (address: string) => void }) {
  const { data = [], status } = useServerData({ name: ['stickers'], load: getStickers, staleTime: Infinity });
  if (status === 'loading') return <Spinner color={V.text} style={styles.spinner} />;
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={data}
      initialNumToRender={data.length}
      keyExtractor={(sticker) => sticker.id}
      contentContainerStyle={styles.row}
      renderItem={({ item, index }) => (
        <Pressable
          role="button"
          aria-label={t('Sticker {{number}}', { number: index + 1 })}
          hitSlop={7}
          style={styles.tile}
          onPress={() => onPick(mediaUrl(item.uri)!)}
        >
          <Image source={{ uri: mediaUrl(item.uri) }} contentFit="contain" style={styles.picture} />
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  spinner: { flex: 1 },
  row: { alignItems: 'center' },
  tile: { padding: 5, marginHorizontal: 8, borderRadius: 12, backgroundColor: fixedColor('#fff') },
  picture: { width: 60, height: 60, borderRadius: 10 },
});
