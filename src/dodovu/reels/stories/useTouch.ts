import { useRef, useState } from 'react';
import type { GestureResponderEvent, ViewProps, ViewStyle } from 'react-native';
import { type Swipe, swipeOf } from './playlist';

/** Milliseconds from which a touch only holds the story. */
const HOLD = 200;

/** A browser would take a swipe for its own way back, and a dragged mouse for selecting. */
export const swipeable = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

const pointOf = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) => ({ pageX, pageY, timestamp });

/** Tells taps, holds and swipes apart. `area(onTap)` gives the properties of a view that takes part. */
export function useTouch(onSwipe: (swipe: Swipe) => void) {
  const [held, setHeld] = useState(false);
  const touch = useRef<{ start: ReturnType<typeof pointOf>; onTap?: () => void }>(undefined);

  const swipeAt = (event: GestureResponderEvent) => {
    const [start, now] = [touch.current?.start, pointOf(event)];
    return start && swipeOf(now.pageX - start.pageX, now.pageY - start.pageY);
  };

  const area = (onTap?: () => void): ViewProps => ({
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant(event) {
      touch.current = { start: pointOf(event), onTap };
      setHeld(true);
    },
    onResponderMove(event) {
      // A swipe that is taken back is no tap.
      if (touch.current && swipeAt(event)) touch.current.onTap = undefined;
    },
    onResponderRelease(event) {
      // A browser would follow a touch with a click, on the screen beneath if this one has closed.
      if (event.cancelable) event.preventDefault();
      setHeld(false);
      const swipe = swipeAt(event);
      if (swipe) onSwipe(swipe);
      else if (touch.current && pointOf(event).timestamp - touch.current.start.timestamp < HOLD)
        touch.current.onTap?.();
    },
    onResponderTerminate: () => setHeld(false),
  });

  return { held, area };
}
