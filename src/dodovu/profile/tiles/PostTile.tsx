import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { shorten } from '#/core/shorten';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import type { DodovuPost } from '#/dodovu/feed/records';
import { t } from '#/i18n/t';
import { UserText } from '#/ui/UserText';
import { firstColor, isClipAddress, isVideo, tileUri } from './tiles';

interface PostTileProps {
  post: DodovuPost;
  /** For screen readers, where the post has no text. */
  untitled: string;
  onPress: () => void;
  onLongPress?: () => void;
}

/** A post in a grid: its picture, or its words where it has none that loads. */
export function PostTile({ post, untitled, onPress, onLongPress }: PostTileProps) {
  const uri = tileUri(post);
  const [missing, setMissing] = useState<string>();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={shorten(post.videoTitle || t(untitled))}
      onPress={onPress}
      onLongPress={onLongPress}
      style={({ pressed }) => [styles.tile, pressed && { opacity: 0.8 }]}
    >
      {/* A whole video would be fetched only to find that it is no picture. */}
      {uri && uri !== missing && !isClipAddress(uri) ? (
        <Image source={{ uri }} contentFit="cover" onError={() => setMissing(uri)} style={StyleSheet.absoluteFill} />
      ) : (
        <View style={[styles.words, { backgroundColor: fixedColor(firstColor(post) ?? '#2B3445') }]}>
          <UserText numberOfLines={5} style={styles.text}>
            {post.videoTitle}
          </UserText>
        </View>
      )}
      {isVideo(post) ? <Ionicons name="play" size={12} color={V.text} style={[styles.badge, { end: 6 }]} /> : null}
      {post.isShare ? <Ionicons name="repeat" size={12} color={V.text} style={[styles.badge, { start: 6 }]} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: D.fill },
  words: { flex: 1, justifyContent: 'center', padding: D.space.sm },
  text: { ...V.font.railCount, lineHeight: 16, textAlign: 'center', ...V.textShadow },
  badge: {
    position: 'absolute',
    top: 6,
    padding: 5,
    borderRadius: 11,
    overflow: 'hidden',
    backgroundColor: V.scrimStrong,
  },
});
