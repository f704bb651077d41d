import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { RefreshControlProps } from './RefreshControl';

/** How far the disc comes down before letting go refreshes. It moves half as fast as the finger. */
const ENOUGH = 56;
const DISC = 40;

const pointOf = (event: Event) => (event as TouchEvent).touches?.[0] ?? (event as MouseEvent);

/** Follows a finger or the mouse that drags down while the scroll view in `box` is at its top. */
function followPull(box: HTMLElement, onPull: (distance: number) => void, onEnough: () => void) {
  let start: { clientX: number; clientY: number } | undefined;
  let distance = 0;
  const begin = (event: Event) => {
    const { clientX, clientY } = pointOf(event);
    start = box.firstElementChild?.scrollTop === 0 ? { clientX, clientY } : undefined;
  };
  const move = (event: Event) => {
    if (!start) return;
    const { clientX, clientY } = pointOf(event);
    const down = clientY - start.clientY;
    const sideways = Math.abs(clientX - start.clientX);
    // What begins upwards or sideways is a scroll.
    if (!distance && down < 8) {
      if (down < -8 || sideways > 8) start = undefined;
      return;
    }
    distance = Math.max(0, Math.min(down / 2, ENOUGH * 1.5));
    onPull(distance);
  };
  const end = () => {
    if (distance >= ENOUGH) onEnough();
    if (distance) {
      onPull(0);
      // The mouse is let go over the row that it began on: that is no press.
      const swallow = (click: Event) => click.stopPropagation();
      box.addEventListener('click', swallow, true);
      setTimeout(() => box.removeEventListener('click', swallow, true));
    }
    start = undefined;
    distance = 0;
  };
  const listeners: [EventTarget, string, (event: Event) => void][] = [
    [box, 'touchstart', begin],
    [box, 'mousedown', begin],
    [box, 'touchmove', move],
    [window, 'mousemove', move],
    [box, 'touchend', end],
    [box, 'touchcancel', end],
    [window, 'mouseup', end],
    [window, 'dragend', end],
  ];
  for (const [target, name, listener] of listeners)
    target.addEventListener(name, listener, { passive: true, capture: true });
  return () => listeners.forEach(([target, name, listener]) => target.removeEventListener(name, listener, true));
}

export function RefreshControl({ refreshing, onRefresh, color, style, children }: RefreshControlProps) {
  const box = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const refresh = useEffectEvent(() => !refreshing && onRefresh());
  useEffect(() => followPull(box.current as unknown as HTMLElement, setPulled, refresh), []);
  const distance = refreshing ? ENOUGH : pulled;
  return (
    <View ref={box} style={[style, styles.box]}>
      {children}
      {distance ? (
        <View style={[styles.disc, { top: distance - DISC, opacity: Math.min(1, distance / ENOUGH) }]}>
          <ActivityIndicator color={color} animating={distance >= ENOUGH} hidesWhenStopped={false} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  disc: {
    position: 'absolute',
    alignSelf: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    justifyContent: 'center',
    pointerEvents: 'none',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 6px rgba(0,0,0,0.3)',
  },
});
