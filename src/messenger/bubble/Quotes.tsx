import { StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D } from '#/core/theme/palette';
import { UserText } from '#/ui/UserText';
import { useQuoted } from '../conversation/useQuoted';
import { previewOf } from './content';
import { Picture } from './Picture';

/** What a reply answers. Only the title stands where this phone doesn't have that message. */
export function ReplyMessage({ replyTo, isMine }: { replyTo: string; isMine: boolean }) {
  const quoted = useQuoted(replyTo);
  const look = isMine ? own : other;
  return (
    <View style={[styles.box, look.box]}>
      <Text style={[styles.title, look.title]}>Reply</Text>
      {quoted ? (
        <UserText numberOfLines={2} style={look.text}>
          {previewOf(quoted, 'Media')}
        </UserText>
      ) : null}
    </View>
  );
}

export function StoryReply({ picture, isMine }: { picture?: string; isMine: boolean }) {
  const uri = mediaUrl(picture);
  const look = isMine ? own : other;
  return (
    <View style={[styles.box, styles.story, look.box]}>
      {uri ? <Picture uri={uri} style={styles.thumbnail} /> : null}
      <Text style={[look.text, styles.storyText]}>
        {isMine ? 'You replied to their story' : 'Replied to your story'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 1,
    marginHorizontal: -6,
    marginTop: -1,
    marginBottom: 5,
    paddingHorizontal: D.space.sm,
    paddingVertical: 5,
    borderRadius: D.radius.lg,
    borderStartWidth: 3,
  },
  title: { fontSize: 13, fontWeight: '600' },
  story: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm },
  storyText: { flexShrink: 1 },
  thumbnail: { width: 28, height: 40, borderRadius: 4 },
});

const own = StyleSheet.create({
  box: { backgroundColor: 'rgba(0,0,0,0.16)', borderColor: 'rgba(255,255,255,0.9)' },
  title: { color: D.onPrimary },
  text: { ...D.font.meta, color: 'rgba(255,255,255,0.9)' },
});

const other = StyleSheet.create({
  box: { backgroundColor: D.surface, borderColor: D.primary },
  title: { color: D.primary },
  text: D.font.meta,
});
