import { useEffect, useRef, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import NativeMap, { Marker, type Region, type UserLocationChangeEvent } from 'react-native-maps';
import { LocateButton } from './LocateButton';

export interface Point {
  latitude: number;
  longitude: number;
}

export interface MapProps {
  /** The map goes there at first, and whenever it changes. */
  center: Point;
  /** Degrees of latitude and of longitude that are in view, at least. */
  span: number;
  /** Its title shows when it is pressed. */
  marker?: Point & { title?: string };
  /** Takes no touches: they go to what lies around it. */
  still?: boolean;
  /** The user's own dot and the button that leads to it, once the location is allowed. */
  showsUser?: boolean;
  /** The middle, each time the map has come to rest elsewhere. With it `center` only says where the map starts. */
  onSettle?: (center: Point) => void;
  /** The map glides to each new object given here, and keeps its zoom. */
  glideTo?: Point;
  /** Gives it its size. */
  style?: StyleProp<ViewStyle>;
}

/** Screens take `ui/MapView`, which knows the night and the language. */
export function MapView(props: MapProps & { night: boolean; locateLabel: string }) {
  const { center, span, marker, still, showsUser, onSettle, glideTo, night, locateLabel, style } = props;
  const region = { latitude: center.latitude, longitude: center.longitude, latitudeDelta: span, longitudeDelta: span };
  const map = useRef<NativeMap>(null);
  const shown = useRef(region);

  const own = useRef<Point>(undefined);
  const [located, setLocated] = useState(false);

  const glide = ({ latitude, longitude }: Point) =>
    map.current?.animateToRegion({ ...shown.current, latitude, longitude }, 1000);
  useEffect(() => {
    if (glideTo) glide(glideTo);
  }, [glideTo]);

  function follow({ nativeEvent: { coordinate } }: UserLocationChangeEvent) {
    // An iPhone that doesn't know it either reports a place without accuracy.
    if (!coordinate?.accuracy) return;
    own.current = coordinate;
    setLocated(true);
  }

  const settle = (now: Region) => {
    const { latitude, longitude } = shown.current;
    shown.current = now;
    // Android also reports where the map starts, give or take a metre.
    const moved = Math.max(Math.abs(now.latitude - latitude), Math.abs(now.longitude - longitude));
    if (moved > 1e-5) onSettle?.({ latitude: now.latitude, longitude: now.longitude });
  };

  return (
    <View style={[styles.frame, still && styles.still, style]}>
      <NativeMap
        style={StyleSheet.absoluteFill}
        ref={map}
        {...(onSettle ? { initialRegion: region, onRegionChangeComplete: settle } : { region })}
        userInterfaceStyle={night ? 'dark' : 'light'}
        // Android then draws a mere picture, which has no colours for the night.
        liteMode={(still && !night) || undefined}
        scrollEnabled={!still}
        zoomEnabled={!still}
        rotateEnabled={!still}
        // A tilted map reports the middle of all that is in view, not what lies under a pin.
        pitchEnabled={!still && !onSettle}
        toolbarEnabled={false}
        showsUserLocation={!!showsUser}
        showsMyLocationButton={!!showsUser}
        onUserLocationChange={lacksButton && showsUser ? follow : undefined}
      >
        {marker ? (
          <Marker coordinate={{ latitude: marker.latitude, longitude: marker.longitude }} title={marker.title} />
        ) : null}
      </NativeMap>
      {located ? <LocateButton label={locateLabel} onPress={() => glide(own.current!)} /> : null}
    </View>
  );
}

/** Apple's maps have the dot only. */
const lacksButton = Platform.OS === 'ios';

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  still: { pointerEvents: 'none' },
});
