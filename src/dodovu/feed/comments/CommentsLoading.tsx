import { StyleSheet, View } from 'react-native';
import { t } from '#/i18n/t';
import { RAISED } from '../sheets/look';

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
        <View style={styles.face} />
        <View style={[styles.bubble, { width, height }]} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingTop: 8, paddingBottom: 20 },
  face: { width: 36, height: 36, borderRadius: 18, backgroundColor: RAISED },
  bubble: { maxWidth: '80%', borderRadius: 18, backgroundColor: RAISED },
});
