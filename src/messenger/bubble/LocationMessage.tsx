import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { openWeb } from '#/core/links';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { Point } from '#/platform/MapView';
import { MapView } from '#/ui/MapView';
import { placeIn } from './content';
import { useMediaWidth } from './sizes';

interface LocationMessageProps {
  text: string;
  /** Of the bubble's own texts. */
  textStyle: StyleProp<TextStyle>;
  onLongPress: () => void;
}

async function openInMaps({ latitude, longitude }: Point) {
  if (!(await openWeb(`https://www.google.com/maps/search/?api=1&query=${latitude},${longitude}`)))
    alert('Could not open maps', 'Please try again.');
}

export function LocationMessage({ text, textStyle, onLongPress }: LocationMessageProps) {
  const width = useMediaWidth();
  const place = placeIn(text);
  if (!place) return <Text style={[textStyle, styles.unavailable]}>Location unavailable</Text>;
  return (
    <Pressable
      role="button"
      accessibilityLabel={t('Open shared location in maps')}
      onPress={() => void openInMaps(place)}
      onLongPress={onLongPress}
      style={[styles.card, { width }]}
    >
      <MapView center={place} span={0.008} marker={place} still style={styles.map} />
      <View style={styles.caption}>
        <Text style={D.font.name}>Shared location</Text>
        <Text style={styles.hint}>Tap to open in maps</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: D.radius.md, overflow: 'hidden', backgroundColor: D.primarySoft },
  map: { height: 140 },
  caption: { gap: 1, paddingHorizontal: 10, paddingVertical: D.space.sm },
  hint: { ...D.font.tiny, color: D.textSecondary },
  unavailable: { paddingHorizontal: D.space.sm, paddingTop: D.space.xs },
});
