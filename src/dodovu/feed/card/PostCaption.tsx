import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { openPerson } from '#/core/navigation/openPerson';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { MOST_LINES } from '#/platform/mostLines';
import { SeeTranslation } from '#/shell/SeeTranslation';
import type { PostSectionProps } from '../PostSection';
import { RichText } from '../text/RichText';
import { backgroundOf, captionSize, isLight } from './caption';

const LONG = 100;

/** What the author wrote: plain, or large on colours. */
export function PostCaption({ post, navigation, userid }: Pick<PostSectionProps, 'post' | 'navigation' | 'userid'>) {
  const [expanded, setExpanded] = useState(false);
  const text = post.videoTitle ?? '';
  const isLong = text.length > LONG;
  const background = backgroundOf(post.xbackgroundcolor);
  const size = background ? Math.max(captionSize(post), 22) : captionSize(post);
  const lineHeight = Math.max(size * 1.3, 20);
  // That limit is for lines of 20 points.
  const mostLines = MOST_LINES && Math.floor((MOST_LINES * 20) / lineHeight);
  const textColor = background && { color: fixedColor(isLight(background) ? D.text : '#FFFFFF') };

  const caption = (
    <>
      <RichText
        text={text}
        style={
          background ? [styles.large, textColor, { fontSize: size }] : [styles.plain, { fontSize: size, lineHeight }]
        }
        linkStyle={textColor}
        mentionedUsers={post.mentionedUsers}
        onMentionPress={(person) => openPerson(navigation, person, userid)}
        onHashtagPress={(tag) => navigation.navigate('HashtagScreen', { tag })}
        numberOfLines={isLong && !expanded ? 5 : mostLines}
      />
      {isLong ? (
        <Pressable
          accessibilityRole="button"
          onPress={() => setExpanded(!expanded)}
          style={[styles.toggle, background && { alignSelf: 'center' }]}
        >
          <Text style={[D.font.action, textColor]}>{expanded ? 'See less' : 'See more'}</Text>
        </Pressable>
      ) : null}
    </>
  );

  if (background)
    return (
      <LinearGradient
        colors={background.map(fixedColor) as typeof background}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.background}
      >
        {caption}
      </LinearGradient>
    );
  if (!text) return null;
  return (
    <View style={styles.block}>
      {caption}
      <SeeTranslation text={text} language={post.language} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: D.card.padding },
  plain: { ...D.font.body },
  background: {
    minHeight: 250,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: D.card.padding,
    paddingHorizontal: D.space.xl,
    paddingVertical: D.space.lg,
    borderRadius: D.radius.md,
  },
  large: { fontWeight: '700', textAlign: 'center' },
  toggle: { alignSelf: 'flex-start', paddingVertical: D.space.xs },
});
