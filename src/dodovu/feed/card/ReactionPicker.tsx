/*
 * Shows a row of reactions in an overlay above the finger, each springing up a little after the
 * one before. A choice hands its key to the caller; a press outside or a back request dismisses.
 * The row keeps no open state, so the caller has to unmount it in either case.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Overlay } from '#/ui/Overlay';
import { REACTIONS } from './reactions';

interface PickerRowProps {
  /** Where on the screen the finger is; the row lies above it. */
  anchorY: number;
  onPick: (kind: string) => void;
  onDismiss: () => void;
}

/** The six reactions, over everything else. */
export function PickerRow({ anchorY, onPick, onDismiss }: PickerRowProps) {
  // The row starts 74 above the finger but never higher than 60: a finger at 500 gives 426, one at
  // 100 gives 60.
  return (
    <Overlay onBack={onDismiss} onBackdrop={onDismiss}>
      <View pointerEvents="box-none" style={[styles.place, { top: Math.max(anchorY - 74, 60) }]}>
        <View style={styles.row}>
          {REACTIONS.map(({ key, emoji, label }, index) => (
            <Choice key={key} emoji={emoji} label={label} delay={index * 28} onPress={() => onPick(key)} />
          ))}
        </View>
      </View>
    </Overlay>
  );
}

interface ChoiceProps {
  emoji: string;
  label: string;
  /**
   * In milliseconds, 28 more for each place in the row, so the sixth choice starts after 5 * 28 =
   * 140.
   */
  delay: number;
  onPress: () => void;
}

function Choice({ emoji, label, delay, onPress }: ChoiceProps) {
  // Made once and kept, so a new render doesn't throw the choice back to size 0.
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.spring(scale, { toValue: 1, friction: 5, tension: 140, delay, useNativeDriver: true }).start();
  }, [delay, scale]);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Animated.View style={{ transform: [{ scale }] }}>
        <Text style={styles.emoji}>{emoji}</Text>
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', start: 0, end: 0, alignItems: 'center' },
  row: {
    flexDirection: 'row',
    paddingHorizontal: D.space.sm,
    paddingVertical: 5,
    borderRadius: D.radius.pill,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: D.hairline,
    backgroundColor: D.surface,
    boxShadow: '0 4px 18px rgba(0,0,0,0.22)',
  },
  emoji: { width: 48, fontSize: 34, lineHeight: 44, textAlign: 'center' },
  pressed: { transform: [{ translateY: -6 }, { scale: 1.2 }] },
});
