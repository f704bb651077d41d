import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { fixedColor } from '#/core/theme/nightColor';
import { tintFor } from './groups';
import type { DodovuGroup } from './records';

interface GroupCoverProps {
  group: Pick<DodovuGroup, 'name' | 'coverImage' | 'logo'>;
  height?: number;
  rounded?: number;
  style?: StyleProp<ViewStyle>;
}

/** The picture of a group, over a block in the group's own colour that shows where there is none, or none that loads. */
export function GroupCover({ group, height = 200, rounded = 0, style }: GroupCoverProps) {
  const uri = mediaUrl(group.coverImage) ?? mediaUrl(group.logo);
  return (
    <View
      style={[styles.cover, { height, borderRadius: rounded, backgroundColor: fixedColor(tintFor(group.name)) }, style]}
    >
      <Ionicons name="people" size={Math.min(64, 0.4 * height)} color="rgba(255,255,255,0.85)" />
      {uri ? <Image source={{ uri }} style={StyleSheet.absoluteFill} contentFit="cover" recyclingKey={uri} /> : null}
    </View>
  );
}

export const GroupThumb = ({ group, size = 56 }: Pick<GroupCoverProps, 'group'> & { size?: number }) => (
  <GroupCover group={group} height={size} rounded={10} style={{ width: size }} />
);

const styles = StyleSheet.create({
  cover: { width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
