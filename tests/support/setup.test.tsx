import { fireEvent, render, screen } from '@testing-library/react';
import { useLayoutEffect, useState } from 'react';
import { Pressable, Text } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Gallery } from 'react-native-zoom-toolkit';
import { expect, test, vi } from 'vitest';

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

test('a button takes a press as soon as it is drawn enabled', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const onPress = vi.fn();
  let enable!: () => void;
  let onEnabled!: () => void;
  const enabled = new Promise<void>((resolve) => (onEnabled = resolve));
  function Late() {
    const [disabled, setDisabled] = useState(true);
    useLayoutEffect(() => {
      if (disabled) enable = () => setDisabled(false);
      else onEnabled();
    }, [disabled]);
    return <Pressable role="button" disabled={disabled} onPress={onPress} />;
  }
  render(<Late />);
  enable();
  await enabled;
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledOnce();
});
