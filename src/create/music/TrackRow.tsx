import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { clock } from '#/core/clock';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { UserText } from '#/ui/UserText';
import type { MusicTrack } from '../musicTrack';

interface TrackRowProps {
  track: MusicTrack;
  preparing: boolean;
  playing: boolean;
  onToggle: () => void;
  onUse: () => void;
}

export function TrackRow({ track, preparing, playing, onToggle, onUse }: TrackRowProps) {
  const { musicname: name, artist, duration } = track;
  const details = [artist, duration && clock(duration)].filter(Boolean).join(' · ');
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${t(playing ? 'Stop' : 'Play')} ${name}`}
        onPress={onToggle}
        style={({ pressed }) => [styles.track, pressed && styles.pressed]}
      >
        <View style={[styles.cover, playing && { backgroundColor: '#e1306c' }]}>
          {preparing ? (
            <ActivityIndicator color={V.text} />
          ) : (
            <Ionicons name={playing ? 'pause' : 'play'} size={20} color={V.text} />
          )}
        </View>
        <View style={styles.texts}>
          <UserText numberOfLines={1} style={[V.font.name, styles.line]}>
            {name}
          </UserText>
          {details ? (
            <UserText numberOfLines={1} style={[V.font.meta, styles.line]}>
              {details}
            </UserText>
          ) : null}
        </View>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${t('Use')} ${name}`}
        hitSlop={6}
        onPress={onUse}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.buttonText}>Use</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: V.space.md, paddingHorizontal: V.space.lg },
  track: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: V.space.md, paddingVertical: V.space.sm },
  pressed: { opacity: 0.6 },
  cover: {
    width: 48,
    height: 48,
    borderRadius: V.radius.md,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.glass,
  },
  texts: { flex: 1, gap: 3, alignItems: 'flex-start' },
  line: { maxWidth: '100%' },
  button: {
    height: 34,
    paddingHorizontal: 18,
    justifyContent: 'center',
    borderRadius: V.radius.pill,
    backgroundColor: fixedColor('#FFFFFF'),
  },
  buttonText: { fontSize: 14, fontWeight: '700', color: fixedColor('#000000') },
});
