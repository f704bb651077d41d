import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Gallery } from 'react-native-zoom-toolkit';
import { test } from 'vitest';

function Moving() {
  const [moved, setMoved] = useState(false);
  const offset = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  const move = () => offset.set(withTiming(100, undefined, () => scheduleOnRN(setMoved, true)));
  return (
    <GestureHandlerRootView>
      <GestureDetector gesture={Gesture.Pan()}>
        <Animated.View entering={FadeIn} style={style}>
          <Text role="button" onPress={move}>
            {moved ? 'Moved' : 'Move'}
          </Text>
        </Animated.View>
      </GestureDetector>
      <Gallery data={['Picture']} renderItem={(name) => <Text>{name}</Text>} />
    </GestureHandlerRootView>
  );
}

test('screens with gestures, animations and zoom can be tested', async () => {
  render(<Moving />);
  fireEvent.click(await screen.findByRole('button', { name: 'Move' }));
  await screen.findByText('Moved');
  await screen.findByText('Picture');
});
