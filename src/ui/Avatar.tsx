import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D } from '#/core/theme/palette';

interface AvatarProps {
  /** As the server recorded it. */
  image?: string | null;
  size?: number;
  group?: boolean;
  /** For screen readers, where no name stands beside it. */
  label?: string;
}

/** The picture of a person or group; a drawn figure where there is no picture, or none that loads. */
export function Avatar({ image, size = D.avatar.md, group, label }: AvatarProps) {
  const uri = mediaUrl(image);
  const [missing, setMissing] = useState<string>();
  return (
    <View
      accessibilityLabel={label}
      style={{ width: size, height: size, borderRadius: size / 2, overflow: 'hidden', backgroundColor: D.fill }}
    >
      {uri && uri !== missing ? (
        // Avatars are small and many: they come without a fade, which costs a browser as much as the picture.
        <Image
          source={{ uri }}
          style={{ width: size, height: size }}
          contentFit="cover"
          recyclingKey={uri}
          onError={() => setMissing(uri)}
        />
      ) : (
        <Svg width={size} height={size} viewBox="0 0 40 40">
          {group ? <Circle cx={27} cy={17} r={5} fill="#A8ABB0" /> : null}
          {group ? <Path d="M20 40c0-8 3-13 8-13s10 5 10 13z" fill="#A8ABB0" /> : null}
          <Circle cx={group ? 16 : 20} cy={15.5} r={7} fill="#8A8D91" />
          <Path d={group ? 'M2 41c0-10 6-16 14-16s14 6 14 16z' : 'M5 41c0-10 6-16 15-16s15 6 15 16z'} fill="#8A8D91" />
        </Svg>
      )}
    </View>
  );
}
