import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, TextInput, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { direction } from '#/platform/direction';

const WAY = direction.isRTL ? -100 : 100;

/** A search box whose label slides in, and out again while it is used. No screen shows it. */
export function AnimatedPlaceholderInput({
  value,
  onChangeText,
}: {
  value: string;
  onChangeText: (text: string) => void;
}) {
  const [focused, setFocused] = useState(false);
  // 1 before it has come, 0 in its place, -1 gone.
  const [place] = useState(() => new Animated.Value(1));
  const used = focused || !!value;
  useEffect(() => {
    Animated.timing(place, { toValue: used ? -1 : 0, duration: 500, useNativeDriver: true }).start();
  }, [place, used]);
  const opacity = place.interpolate({ inputRange: [-1, 0, 1], outputRange: [0, 1, 1] });
  return (
    <View style={styles.box}>
      <Animated.View
        aria-hidden
        style={[styles.label, { opacity, transform: [{ translateX: Animated.multiply(place, WAY) }] }]}
      >
        <Text style={styles.labelText}>Search</Text>
      </Animated.View>
      <TextInput
        accessibilityLabel={t('Search')}
        value={value}
        onChangeText={onChangeText}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { justifyContent: 'center', overflow: 'hidden', borderRadius: D.radius.pill, backgroundColor: D.page },
  label: { position: 'absolute', start: D.space.lg, pointerEvents: 'none' },
  labelText: { fontSize: 16, color: D.textSecondary },
  input: { height: 42, paddingHorizontal: D.space.lg, paddingVertical: 0, fontSize: 16, color: D.text },
});
