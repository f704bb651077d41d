import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, type StyleProp, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useKeyboardOcclusion } from '#/core/keyboardOcclusion';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';
import { MUSIC_TINT } from './MusicChip';

interface AttachmentsProps {
  photos: number;
  tagged: number;
  onPhotos: () => void;
  onTag: () => void;
  onFeeling: () => void;
  onMusic: () => void;
  style?: StyleProp<ViewStyle>;
}

const LOW_WINDOW = 480;

/**
 * What can be added to a post. Above the keyboard and in a low window it is one line of icons: four rows would leave no
 * room to write.
 */
export function Attachments({ photos, tagged, onPhotos, onTag, onFeeling, onMusic, style }: AttachmentsProps) {
  const { height } = useWindowDimensions();
  const oneLine = useKeyboardOcclusion() > 0 || height < LOW_WINDOW;
  const rows: { label: string; icon: IconName; tint: string; count?: number; onPress: () => void }[] = [
    { label: 'Photo/video', icon: 'images', tint: '#45BD62', count: photos, onPress: onPhotos },
    { label: 'Tag People', icon: 'person-add', tint: D.primary, count: tagged, onPress: onTag },
    { label: 'Feeling/Activity', icon: 'happy', tint: '#F7B928', onPress: onFeeling },
    { label: 'Music', icon: 'musical-notes', tint: MUSIC_TINT, onPress: onMusic },
  ];
  return (
    // Android ends the app when a box that may collapse stops fading as its page leaves.
    <View collapsable={false} style={[styles.sheet, oneLine && styles.line, style]}>
      {rows.map(({ label, icon, tint, count, onPress }) => (
        <Pressable
          key={label}
          accessibilityRole="button"
          accessibilityLabel={count ? `${t(label)}: ${count}` : t(label)}
          onPress={onPress}
          style={({ pressed }) => [styles.row, pressed && { opacity: 0.6 }]}
        >
          <View style={[styles.disc, { backgroundColor: `${tint}22` }]}>
            <Ionicons name={icon} size={19} color={tint} />
          </View>
          {oneLine ? null : (
            <View style={styles.texts}>
              <Text style={styles.label}>{label}</Text>
              {count ? <Text style={styles.count}>{count}</Text> : null}
            </View>
          )}
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    paddingVertical: 6,
    borderTopStartRadius: D.radius.xl,
    borderTopEndRadius: D.radius.xl,
    backgroundColor: D.surface,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: D.hairline,
    boxShadow: '0 -3px 10px rgba(0,0,0,0.07)',
  },
  line: { flexDirection: 'row', justifyContent: 'space-around', paddingVertical: 0 },
  row: { height: 48, flexDirection: 'row', alignItems: 'center', gap: D.space.md, paddingHorizontal: D.space.lg },
  disc: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { fontSize: 16, color: D.text },
  count: { ...D.font.action, color: D.primary },
});
