import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { MapProps } from '#/platform/MapView';
import { MapView } from './MapView';

interface PinMapProps extends Required<Pick<MapProps, 'center' | 'span' | 'onSettle'>>, Pick<MapProps, 'glideTo'> {
  /** Stands above the pin. */
  title?: string;
}

/** Fills its room with a map that is moved under a pin. */
export const PinMap = ({ title, ...map }: PinMapProps) => (
  <View style={styles.frame}>
    <MapView {...map} showsUser style={StyleSheet.absoluteFill} />
    <View style={styles.upperHalf}>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      <Ionicons name="location-sharp" size={44} color={D.danger} style={styles.pin} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { flex: 1 },
  upperHalf: { height: '50%', alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'none' },
  title: {
    ...D.font.action,
    color: D.text,
    paddingHorizontal: D.space.md,
    paddingVertical: 6,
    borderRadius: D.radius.pill,
    backgroundColor: D.surface,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
  },
  // The glyph has room below its tip.
  pin: { marginBottom: -4 },
});
