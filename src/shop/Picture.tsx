import { Image, type ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

/** A picture of the catalogue; grey while it loads, and where there is none. */
export const Picture = ({ uri, style }: { uri?: string; style: StyleProp<ImageStyle> }) => (
  <Image
    source={uri ? { uri } : undefined}
    recyclingKey={uri}
    contentFit="cover"
    // A browser would drag the picture away in place of the slider.
    draggable={false}
    style={[{ backgroundColor: D.fill }, style]}
  />
);
