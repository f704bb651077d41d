import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { dropsRow } from '#/ui/doubleTap';
import { IconButton } from '#/ui/IconButton';
import type { ListingImage } from '../../records';
import type { Photos } from '../usePhotos';

interface PhotoFieldProps {
  photos: Photos;
  onAdd: () => void;
  /** For one that is on the server. */
  onDelete?: (photo: ListingImage) => void;
}

export function PhotoField({ photos: { stored, picked, full, drop }, onAdd, onDelete }: PhotoFieldProps) {
  const any = stored.length + picked.length > 0;
  return (
    <View style={styles.field}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('Add Picture (Max 5)')}
        onPress={onAdd}
        style={({ pressed }) => [styles.add, any && styles.low, (pressed || full) && styles.dimmed]}
      >
        <Ionicons name="camera-outline" size={any ? 22 : 32} color={D.onPrimarySoft} />
        <Text style={styles.addTitle}>Add Picture (Max 5)</Text>
      </Pressable>
      {any ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.strip}
          contentContainerStyle={styles.stripContent}
        >
          {stored.map(({ uri, record }) => (
            <Thumbnail key={record?._id || uri} uri={uri} onRemove={record && onDelete && (() => onDelete(record))} />
          ))}
          {picked.map((uri) => (
            <Thumbnail key={uri} uri={uri} onRemove={dropsRow(() => drop(uri))} />
          ))}
        </ScrollView>
      ) : null}
    </View>
  );
}

const Thumbnail = ({ uri, onRemove }: { uri?: string; onRemove?: () => void }) => (
  <View style={styles.thumbnail}>
    <Image source={{ uri }} accessibilityLabel={t('Photo')} style={StyleSheet.absoluteFill} />
    {onRemove ? (
      <IconButton
        icon="close"
        label="Remove photo"
        size={16}
        disc={26}
        color={fixedColor('#FFFFFF')}
        fill={fixedColor('rgba(0,0,0,0.6)')}
        onPress={onRemove}
        style={styles.remove}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  field: { gap: D.space.md },
  add: {
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: D.space.sm,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: D.primary,
    borderRadius: D.radius.lg,
    backgroundColor: D.primarySoft,
  },
  low: { minHeight: 52, flexDirection: 'row' },
  dimmed: { opacity: 0.55 },
  addTitle: { ...D.font.name, color: D.onPrimarySoft },
  strip: { marginHorizontal: -D.space.lg },
  stripContent: { gap: D.space.sm, paddingHorizontal: D.space.lg },
  thumbnail: { width: 96, height: 96, borderRadius: D.radius.lg, overflow: 'hidden', backgroundColor: D.fill },
  remove: { position: 'absolute', top: 6, end: 6 },
});
