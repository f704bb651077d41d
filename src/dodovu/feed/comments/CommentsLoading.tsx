import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';

const bubbles = [
  [170, 52],
  [240, 72],
  [130, 52],
  [210, 72],
  [180, 52],
];

/** The outlines of comments, until there are any. */
export const CommentsLoading = () => (
  <View role="progressbar" aria-label={t('Loading')}>
    {bubbles.map(([width, height]) => (
      <View key={width} style={styles.row}>
        <View style={styles.avatar} />
        <View style={[styles.bubble, { width, height }]} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: D.space.sm,
    paddingHorizontal: D.space.md,
    paddingTop: D.space.sm,
    paddingBottom: D.space.xl,
  },
  avatar: { width: 36, height: 36, borderRadius: 18, backgroundColor: D.raised },
  bubble: { maxWidth: '80%', borderRadius: D.radius.xl, backgroundColor: D.raised },
});
