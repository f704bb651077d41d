import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Pulse } from '#/ui/Pulse';

const Post = ({ picture }: { picture?: boolean }) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <View style={styles.avatar} />
      <View style={styles.names}>
        <View style={[styles.line, { width: '45%' }]} />
        <View style={[styles.line, { width: '25%' }]} />
      </View>
    </View>
    <View style={[styles.line, { width: '90%' }]} />
    <View style={[styles.line, { width: '60%' }]} />
    {picture ? <View style={styles.picture} /> : null}
  </View>
);

/** What the timeline looks like before the first posts are there. */
export const PostPlaceholders = () => (
  <Pulse>
    <Post picture />
    <Post />
    <Post picture />
  </Pulse>
);

const styles = StyleSheet.create({
  card: { gap: 10, marginBottom: D.card.gap, padding: D.card.padding, backgroundColor: D.surface },
  header: { flexDirection: 'row', gap: D.space.sm, marginBottom: D.space.xs },
  avatar: { width: D.avatar.md, height: D.avatar.md, borderRadius: D.avatar.md / 2, backgroundColor: D.fill },
  names: { flex: 1, justifyContent: 'center', gap: D.space.sm },
  line: { height: 12, borderRadius: 6, backgroundColor: D.fill },
  picture: { aspectRatio: 1.5, borderRadius: D.radius.md, backgroundColor: D.fill },
});
