import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { type MusicTrack, trackLabel } from '../musicTrack';

export const MUSIC_TINT = '#8B5CF6';

interface MusicChipProps {
  track: MusicTrack;
  playing: boolean;
  onToggle: () => void;
  onChange: () => void;
  onRemove: () => void;
}

export const MusicChip = ({ track, playing, onToggle, onChange, onRemove }: MusicChipProps) => (
  <View style={styles.chip}>
    <IconButton
      icon={playing ? 'pause' : 'play'}
      label={playing ? 'Pause music' : 'Play music'}
      size={16}
      disc={32}
      color={D.onPrimary}
      fill={MUSIC_TINT}
      onPress={onToggle}
    />
    <View style={styles.track}>
      <Ionicons name="musical-note" size={15} color={MUSIC_TINT} />
      <UserText numberOfLines={1} style={styles.label}>
        {trackLabel(track)}
      </UserText>
    </View>
    <Pressable accessibilityRole="button" accessibilityLabel={t('Change music')} hitSlop={8} onPress={onChange}>
      <Text style={styles.change}>Change</Text>
    </Pressable>
    <IconButton icon="close" label="Remove music" size={20} disc={32} color={D.textSecondary} onPress={onRemove} />
  </View>
);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.sm,
    marginHorizontal: D.space.lg,
    marginTop: D.space.md,
    padding: 6,
    borderRadius: D.radius.pill,
    backgroundColor: D.raised,
  },
  track: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: D.space.xs },
  label: { ...D.font.action, flexShrink: 1, color: D.text },
  change: { ...D.font.action, color: D.primary },
});
