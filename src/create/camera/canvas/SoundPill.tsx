import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { cutName } from '#/create/musicTrack';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';

interface SoundPillProps {
  /** Without it nothing is drawn. */
  name: string | undefined;
  onRemove: () => void;
  onPressName?: () => void;
  /** Translucent black unless told. */
  fill?: string;
  style?: StyleProp<ViewStyle>;
}

/** The chosen track's name, and the bin that takes it out of the reel. */
export function SoundPill({ name, onRemove, onPressName, fill = 'rgba(0,0,0,0.3)', style }: SoundPillProps) {
  if (!name) return null;
  return (
    <View style={[styles.pill, { backgroundColor: fill }, style]}>
      <Pressable role={onPressName && 'button'} style={styles.nameArea} onPress={onPressName}>
        <UserText numberOfLines={1} style={styles.name}>
          {cutName(name, 18)}
        </UserText>
      </Pressable>
      <IconButton icon="trash-outline" label="Remove music" size={18} color={V.text} onPress={onRemove} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: V.space.md,
    height: 40,
    paddingHorizontal: 14,
    borderRadius: V.radius.pill,
  },
  nameArea: { flexShrink: 1, alignSelf: 'stretch', justifyContent: 'center' },
  name: { fontSize: 12, fontWeight: '500', color: V.text },
});
