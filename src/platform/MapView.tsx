import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import NativeMap, { Marker } from 'react-native-maps';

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
  /** Gives it its size. */
  style?: StyleProp<ViewStyle>;
}

/** Screens take `ui/MapView`, which knows when it is night. */
export function MapView({ center, span, marker, still, showsUser, night, style }: MapProps & { night: boolean }) {
  return (
    <View style={[styles.frame, still && styles.still, style]}>
      <NativeMap
        style={StyleSheet.absoluteFill}
        region={{ latitude: center.latitude, longitude: center.longitude, latitudeDelta: span, longitudeDelta: span }}
        userInterfaceStyle={night ? 'dark' : 'light'}
        scrollEnabled={!still}
        zoomEnabled={!still}
        rotateEnabled={!still}
        pitchEnabled={!still}
        toolbarEnabled={false}
        showsUserLocation={!!showsUser}
        showsMyLocationButton={!!showsUser}
      >
        {marker ? (
          <Marker coordinate={{ latitude: marker.latitude, longitude: marker.longitude }} title={marker.title} />
        ) : null}
      </NativeMap>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  still: { pointerEvents: 'none' },
});
