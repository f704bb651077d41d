import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Pulse } from '#/ui/Pulse';

const modes = ['15s', '30s', '40s', '60s', 'Photo', 'video'] as const;
export type Mode = (typeof modes)[number];

interface RecordControlsProps {
  mode: Mode;
  onMode: (mode: Mode) => void;
  recording: boolean;
  /** Seconds; 0 without a countdown. */
  remaining: number;
  disabled: boolean;
  onShutter: () => void;
}

export function RecordControls({ mode, onMode, recording, remaining, disabled, onShutter }: RecordControlsProps) {
  const insets = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.controls, { bottom: insets.bottom + 20 }]}>
      {remaining > 0 ? <Text style={styles.countdown}>{remaining}</Text> : null}
      <View style={styles.modes}>
        {modes.map((one) => (
          <Pressable
            key={one}
            accessibilityRole="button"
            aria-selected={one === mode}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => onMode(one)}
            style={[styles.mode, one === mode && styles.chosen]}
          >
            <Text style={[styles.modeText, one === mode ? styles.chosenText : V.textShadow]}>{one}</Text>
          </Pressable>
        ))}
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t(recording ? 'Stop' : 'Record')}
        disabled={disabled}
        onPress={onShutter}
        style={[styles.shutter, recording && styles.recording, disabled && { opacity: 0.4 }]}
      >
        {recording ? (
          <Pulse duration={500}>
            <View style={styles.dot} />
          </Pulse>
        ) : (
          <Ionicons name="film" size={28} color={V.accent} />
        )}
      </Pressable>
    </View>
  );
}

const WHITE = fixedColor('#FFFFFF');

const styles = StyleSheet.create({
  controls: { position: 'absolute', start: 0, end: 0, alignItems: 'center', gap: V.space.lg },
  countdown: { ...V.font.name, ...V.textShadow, fontSize: 22 },
  modes: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  mode: { height: 32, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 20 },
  chosen: { backgroundColor: WHITE },
  modeText: { ...V.font.name, fontSize: 14 },
  chosenText: { color: fixedColor('#000000') },
  shutter: {
    width: 68,
    height: 68,
    borderRadius: 34,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: WHITE,
  },
  recording: { backgroundColor: '#DC2626' },
  dot: { width: 25, height: 25, borderRadius: 13, backgroundColor: WHITE },
});
