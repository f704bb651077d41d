import Ionicons from '@expo/vector-icons/Ionicons';
import { type DimensionValue, Pressable, StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Picture } from '../Picture';
import type { Subcategory } from '../records';

interface CategoryTileProps {
  category: Subcategory;
  width: DimensionValue;
  selected?: boolean;
  onPress?: () => void;
}

/** A category or a subcategory: its round picture over its name. */
export const CategoryTile = ({ category: { name, image }, width, selected, onPress }: CategoryTileProps) => (
  <Pressable
    accessibilityRole={onPress && 'button'}
    aria-selected={selected}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.tile, { width }, pressed && { opacity: 0.7 }]}
  >
    <View style={[styles.ring, selected && { borderColor: D.primary }]}>
      {image ? (
        <Picture uri={mediaUrl(image)} style={styles.picture} />
      ) : (
        <View style={styles.picture}>
          <Ionicons name="image-outline" size={22} color={D.textTertiary} />
        </View>
      )}
    </View>
    <Text numberOfLines={2} maxFontSizeMultiplier={1.1} style={[styles.name, selected && styles.selected]}>
      {name}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: 2, paddingVertical: 6 },
  ring: { width: 66, maxWidth: '100%', padding: 2, borderWidth: 2, borderColor: 'transparent', borderRadius: 33 },
  picture: {
    width: '100%',
    aspectRatio: 1,
    borderRadius: 29,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.fill,
  },
  name: { fontSize: 12, lineHeight: 16, color: D.text, textAlign: 'center', maxWidth: '100%' },
  selected: { color: D.primary, fontWeight: '600' },
});
