import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { t } from '#/i18n/t';

const HEIGHT = 40;

const someHeight = () => (10 + Math.random() * 30) / HEIGHT;

/** Says that the microphone is on; it knows nothing of how loud one speaks. */
export function AnimatedRecordingBars() {
  const [clock] = useState(() => new Animated.Value(0));
  const [bars] = useState(() =>
    Array.from({ length: 20 }, () =>
      clock.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, someHeight(), someHeight()] }),
    ),
  );

  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(clock, {
        toValue: 1,
        duration: 1000,
        easing: Easing.linear,
        useNativeDriver: true,
        isInteraction: false,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [clock]);

  return (
    <View accessible accessibilityLabel={t('Recording')} style={styles.row}>
      {bars.map((scaleY, index) => (
        <Animated.View key={index} style={[styles.bar, { transform: [{ scaleY }] }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 4 },
  bar: { width: 5, height: HEIGHT, borderRadius: 2, backgroundColor: '#6FD68A', transformOrigin: 'bottom' },
});
