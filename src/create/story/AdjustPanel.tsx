import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { ADJUSTMENTS, type AdjustValues, NEUTRAL_ADJUST } from './adjust';
import { WhiteSlider } from './WhiteSlider';
import { Word } from './StoryFrame';

interface AdjustPanelProps {
  value: AdjustValues;
  disabled: boolean;
  onChange: (value: AdjustValues) => void;
  onReset: () => void;
  onClose: () => void;
}

export function AdjustPanel({ value, disabled, onChange, onReset, onClose }: AdjustPanelProps) {
  const [selected, setSelected] = useState<(typeof ADJUSTMENTS)[number]>(ADJUSTMENTS[0]);
  return (
    // Android ends the app when a box that may collapse stops fading as its page leaves.
    <View collapsable={false} style={[styles.panel, disabled && { opacity: 0.6 }]}>
      <View style={styles.row}>
        <Word title="Reset" disabled={disabled} onPress={onReset} />
        <Text accessibilityRole="header" style={V.font.name}>
          {selected.name}
        </Text>
        <Word title="Done" strong disabled={disabled} onPress={onClose} />
      </View>
      <View style={styles.row}>
        <WhiteSlider
          key={selected.id}
          label={selected.name}
          minimumValue={selected.lowest}
          maximumValue={selected.highest}
          value={value[selected.id]}
          disabled={disabled}
          onValueChange={(amount) => onChange({ ...value, [selected.id]: Math.round(amount * 100) / 100 })}
        />
      </View>
      <View style={styles.row}>
        {ADJUSTMENTS.map((one) => (
          <Pressable
            key={one.id}
            accessibilityRole="button"
            accessibilityLabel={t(one.name)}
            aria-selected={one === selected}
            disabled={disabled}
            onPress={() => setSelected(one)}
            style={styles.choice}
          >
            <View style={[styles.disc, one === selected && { backgroundColor: fixedColor('#FFFFFF') }]}>
              <Ionicons name={one.icon} size={22} color={one === selected ? fixedColor('#000000') : V.text} />
            </View>
            <Text style={[styles.name, value[one.id] !== NEUTRAL_ADJUST[one.id] && styles.changed]}>{one.name}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingHorizontal: V.space.lg,
    paddingBottom: V.space.md,
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  choice: { flex: 1, alignItems: 'center', gap: V.space.xs },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.glass,
  },
  name: { fontSize: 11, color: V.textSecondary },
  changed: { fontWeight: '700', color: V.text },
});
