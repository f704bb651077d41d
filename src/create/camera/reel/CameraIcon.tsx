import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

/** Inside the shutter during a recording: a circle that springs into a square. */
export function CameraIcon() {
  const progress = useSharedValue(0);
  useEffect(() => progress.set(withSpring(1, { damping: 15, stiffness: 120, mass: 1 })), [progress]);
  const shape = useAnimatedStyle(() => ({
    borderRadius: interpolate(progress.get(), [0, 1], [30, 8]),
    transform: [{ scale: interpolate(progress.get(), [0, 1], [1, 0.6]) }],
  }));
  return (
    <View style={styles.ring}>
      <Animated.View style={[styles.square, shape]} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.5)',
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  square: { width: 30, height: 30, backgroundColor: '#ff4b5c' },
});
