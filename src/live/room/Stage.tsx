import { Image } from 'expo-image';
import type { PropsWithChildren } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { endSharing } from './links';
import { look } from './look';

/** The black ground of every live screen; in a wide window it keeps the shape of a phone. */
export const Stage = ({ children }: PropsWithChildren) => (
  <View onTouchStart={endSharing} style={styles.ground}>
    <View style={styles.column}>{children}</View>
  </View>
);

/** Stands in for the video. */
export function Backdrop({ image, blur = 10 }: { image?: string; blur?: number }) {
  const uri = mediaUrl(image);
  return uri ? <Image source={{ uri }} blurRadius={blur} contentFit="cover" style={styles.backdrop} /> : null;
}

export const Waiting = ({ text }: { text: string }) => (
  <View style={look.middle}>
    <ActivityIndicator size="large" color={V.text} />
    <Text style={look.status}>{text}</Text>
  </View>
);

export const LiveBadge = () => (
  <View style={styles.badge}>
    <View style={styles.dot} />
    <Text style={styles.live}>LIVE</Text>
  </View>
);

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: V.background },
  column: { flex: 1, width: '100%', maxWidth: D.column.wide, alignSelf: 'center', overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.5 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 24,
    paddingHorizontal: V.space.sm,
    borderRadius: V.radius.sm,
    backgroundColor: V.accent,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.94)' },
  live: { fontSize: 12, fontWeight: '800', color: V.text },
});
