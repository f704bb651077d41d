import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D } from '#/core/theme/palette';

/** A video's picture, or a figure where it has none. */
export function Banner({ path, style, children }: PropsWithChildren<{ path: string; style: StyleProp<ViewStyle> }>) {
  const uri = mediaUrl(path);
  return (
    <View style={[styles.frame, style]}>
      {uri ? (
        <Image source={{ uri }} recyclingKey={uri} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <Ionicons name="person" size={56} color={D.divider} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: D.radius.lg,
    backgroundColor: D.fill,
  },
});
