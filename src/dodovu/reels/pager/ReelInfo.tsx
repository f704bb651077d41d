import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import type { DodovuPost } from '#/dodovu/feed/records';
import { SeeTranslation } from '#/shell/SeeTranslation';
import { UserText } from '#/ui/UserText';
import { isLong, soundName } from './reel';

/** Whose reel it is, what they wrote, and its sound. */
export function ReelInfo({ reel }: { reel: DodovuPost }) {
  const [expanded, setExpanded] = useState(false);
  const text = reel.videoTitle ?? '';
  const long = isLong(text);
  const sound = reel.sound ? soundName(reel.sound) : undefined;
  return (
    <View pointerEvents="box-none" style={[styles.block, expanded && styles.backed]}>
      <UserText numberOfLines={1} style={styles.name}>{`@${reel.userInfo?.name || 'user'}`}</UserText>
      {text ? (
        // It has something to scroll only when it is expanded or translated; else a swipe that begins on it turns the page.
        <ScrollView nestedScrollEnabled alwaysBounceVertical={false} style={styles.scroll}>
          <Pressable
            disabled={!long}
            aria-expanded={long ? expanded : undefined}
            onPress={() => setExpanded(!expanded)}
          >
            <UserText numberOfLines={long && !expanded ? 2 : undefined} style={styles.text}>
              {text}
            </UserText>
            {long ? <Text style={[styles.link, styles.more]}>{expanded ? 'less' : 'more'}</Text> : null}
          </Pressable>
          <SeeTranslation text={text} language={reel.language} textStyle={styles.text} linkStyle={styles.link} />
        </ScrollView>
      ) : null}
      {sound === undefined ? null : (
        <View style={styles.sound}>
          <Ionicons name="musical-notes" size={14} color={V.text} />
          <Text notranslate={!!sound} numberOfLines={1} style={styles.soundName}>
            {sound || 'Original sound'}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { maxHeight: '42%', gap: V.space.xs, alignItems: 'flex-start' },
  // Expanded, it reaches above the shade. The margins keep the text where it was.
  backed: {
    margin: -V.space.sm,
    padding: V.space.sm,
    borderRadius: V.radius.md,
    backgroundColor: V.scrimStrong,
  },
  name: { ...V.font.name, ...V.textShadow, maxWidth: '100%', flexShrink: 0 },
  scroll: { flexGrow: 0, maxWidth: '100%' },
  text: { ...V.font.body, ...V.textShadow },
  link: { fontSize: 13, fontWeight: '700', color: V.text, ...V.textShadow },
  more: { alignSelf: 'flex-start', marginTop: 2 },
  sound: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    marginTop: V.space.xs,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: V.radius.pill,
    backgroundColor: V.chip,
  },
  soundName: { ...V.font.meta, flexShrink: 1, color: V.text },
});
