import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';

/** In the lower corner of a template's video. */
export const ClipCount = ({ clip }: { clip: number }) => (
  <View style={styles.badge}>
    <Ionicons name="copy-outline" size={13} color={V.text} />
    <Text style={V.font.railCount}>{`${clip} Clips`}</Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    bottom: V.space.sm,
    start: V.space.sm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: V.space.sm,
    paddingVertical: V.space.xs,
    borderRadius: V.radius.sm,
    backgroundColor: V.scrimStrong,
  },
});
