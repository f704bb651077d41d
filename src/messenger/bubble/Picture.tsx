import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

interface PictureProps {
  uri: string;
  fit?: 'cover' | 'contain';
  style: StyleProp<ViewStyle>;
}

/** A picture in a message; one that doesn't load leaves a sign, not a hole. */
export function Picture({ uri, fit = 'cover', style }: PictureProps) {
  const [missing, setMissing] = useState(false);
  return (
    <View style={[styles.frame, style]}>
      {missing ? (
        <Ionicons name="image-outline" size={28} color={D.textTertiary} />
      ) : (
        <Image source={{ uri }} contentFit={fit} onError={() => setMissing(true)} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', borderRadius: D.radius.md, overflow: 'hidden' },
});
