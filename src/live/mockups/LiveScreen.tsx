/*
 * Draws a plain mock-up of a live over each built-in sample: who and what at the top, badge and
 * viewer count at the bottom.
 */
import { StyleSheet, Text, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { UserText } from '#/ui/UserText';
import { LiveBadge } from '../room/Stage';
import { RimmedAvatar } from './MockParts';
import { SamplePager } from './SamplePager';

/**
 * The fragment must hold two blocks: the pager's `space-between` pushes one to each end of the
 * page.
 */
export default function LiveScreen() {
  return (
    <SamplePager
      renderPage={({ hoster, title, viewers_count }) => (
        <>
          <View style={styles.top}>
            <RimmedAvatar image={hoster.image} />
            <UserText style={styles.title}>{title}</UserText>
          </View>
          <View style={styles.bottom}>
            <LiveBadge />
            <Text style={V.font.name}>{`${viewers_count} watching`}</Text>
          </View>
        </>
      )}
    />
  );
}

/**
 * `flexShrink` makes a long title wrap beside the avatar.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: V.space.md, padding: V.space.lg },
  title: { ...V.font.name, flexShrink: 1, fontSize: 18 },
  bottom: { alignItems: 'flex-start', gap: V.space.sm, padding: V.space.xl },
});
