import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { type Camera, drawCity, type Spot } from './browser/drawCity';
import { followGestures } from './browser/mapGestures';
import { LeftToRight } from './LeftToRight';
import { LocateButton } from './LocateButton';
import type { MapView as Phone, Point } from './MapView';

const METRES_PER_DEGREE = 111_320;
/** Pixels per metre: from a whole city to a few houses. */
const [FARTHEST, NEAREST] = [0.012, 4];

/** Mercator's projection, with y growing southwards as on a screen. */
const spotOf = ({ latitude, longitude }: Point): Spot => ({
  x: longitude * METRES_PER_DEGREE,
  y: (-Math.asinh(Math.tan((latitude * Math.PI) / 180)) * 180 * METRES_PER_DEGREE) / Math.PI,
});

const pointOf = ({ x, y }: Spot): Point => ({
  latitude: (Math.atan(Math.sinh((-y * Math.PI) / (180 * METRES_PER_DEGREE))) * 180) / Math.PI,
  longitude: x / METRES_PER_DEGREE,
});

const GLIDE = 1000;
/** So long without a move, and the map is at rest. */
const REST = 120;

const limited = (scale: number) => Math.min(NEAREST, Math.max(FARTHEST, scale));

function useOwnSpot(wanted?: boolean) {
  const [spot, setSpot] = useState<Spot>();
  useEffect(() => {
    if (!wanted || !navigator.geolocation) return;
    const watch = navigator.geolocation.watchPosition(({ coords }) => setSpot(spotOf(coords)));
    return () => navigator.geolocation.clearWatch(watch);
  }, [wanted]);
  return wanted ? spot : undefined;
}

/** No map service is asked: the streets are made up, and the same at every visit. */
export const MapView: typeof Phone = (props) => (
  <DrawnMap key={props.onSettle ? '' : `${props.center.latitude} ${props.center.longitude} ${props.span}`} {...props} />
);

function DrawnMap(props: Parameters<typeof Phone>[0]) {
  const { center, span, marker, still, showsUser, onSettle, glideTo, night, locateLabel, style } = props;
  const canvas = useRef<HTMLCanvasElement>(null);
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [view, setView] = useState({ ...spotOf(center), zoom: 1 });
  const [titled, setTitled] = useState(false);
  const own = useOwnSpot(showsUser);
  const fitting = limited(Math.min(width, height) / (span * METRES_PER_DEGREE));
  const { x, y } = view;
  const scale = fitting * view.zoom;

  useEffect(() => {
    const camera: Camera = { x, y, scale, width, height };
    const frame = requestAnimationFrame(() => width && canvas.current && drawCity(canvas.current, camera, night));
    return () => cancelAnimationFrame(frame);
  }, [x, y, scale, width, height, night]);

  useEffect(() => {
    if (still) return;
    return followGestures(canvas.current!, ({ from, to, factor }) =>
      setView((now) => {
        const before = fitting * now.zoom;
        const after = limited(before * factor);
        // What was under the finger stays under it.
        return {
          x: now.x + from.x / before - to.x / after,
          y: now.y + from.y / before - to.y / after,
          zoom: after / fitting,
        };
      }),
    );
  }, [still, fitting]);

  const [start] = useState(view);
  const settle = useEffectEvent(() => onSettle?.(pointOf(view)));
  useEffect(() => {
    if (view === start) return;
    const timer = setTimeout(() => settle(), REST);
    return () => clearTimeout(timer);
  }, [view, start]);

  const here = useEffectEvent(() => view);
  useEffect(() => {
    if (!glideTo) return;
    const [from, to, began] = [here(), spotOf(glideTo), performance.now()];
    let frame = requestAnimationFrame(function step() {
      const left = Math.max(0, 1 - (performance.now() - began) / GLIDE) ** 3;
      setView((now) => ({ ...now, x: to.x + (from.x - to.x) * left, y: to.y + (from.y - to.y) * left }));
      if (left) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [glideTo]);

  const at = (spot: Spot) => ({ left: width / 2 + (spot.x - x) * scale, top: height / 2 + (spot.y - y) * scale });

  return (
    <View style={[styles.frame, style]} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <LeftToRight style={[StyleSheet.absoluteFill, still && styles.still]}>
        <canvas
          ref={canvas}
          role="img"
          aria-label="Map"
          style={{ position: 'absolute', width: '100%', height: '100%', touchAction: 'none', cursor: 'grab' }}
        />
        {own ? <View aria-label="Your position" style={[styles.dot, at(own)]} /> : null}
        {marker ? (
          <View style={[styles.marker, at(spotOf(marker))]}>
            {titled && marker.title ? (
              <Text notranslate numberOfLines={1} style={styles.title}>
                {marker.title}
              </Text>
            ) : null}
            {still ? (
              <Pin />
            ) : (
              <Pressable role="button" aria-label={marker.title ?? 'Marker'} onPress={() => setTitled(!titled)}>
                <Pin />
              </Pressable>
            )}
          </View>
        ) : null}
      </LeftToRight>
      {own ? <LocateButton label={locateLabel} onPress={() => setView({ ...view, ...own })} /> : null}
    </View>
  );
}

const Pin = () => (
  <Svg width={26} height={38} viewBox="0 0 26 38">
    <Path d="M13 37C11 27 1 22 1 13a12 12 0 0 1 24 0c0 9-10 14-12 24z" fill="#EA4335" stroke="#B3261E" />
    <Circle cx={13} cy={13} r={4.5} fill="#8C1D18" />
  </Svg>
);

const raised = { backgroundColor: '#FFFFFF', boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)' };

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  still: { pointerEvents: 'none' },
  dot: {
    position: 'absolute',
    width: 14,
    height: 14,
    margin: -7,
    borderRadius: 7,
    backgroundColor: '#4285F4',
    boxShadow: '0 0 0 3px #FFFFFF, 0 0 0 16px rgba(66, 133, 244, 0.2)',
    pointerEvents: 'none',
  },
  // The pin's tip is on the point.
  marker: {
    position: 'absolute',
    alignItems: 'center',
    gap: 4,
    width: 240,
    transform: [{ translateX: '-50%' }, { translateY: '-100%' }],
    pointerEvents: 'box-none',
  },
  title: { ...raised, paddingHorizontal: 10, paddingVertical: 6, borderRadius: 6, fontSize: 13, fontWeight: '600' },
});
