import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Animated, PanResponder, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useLanguage } from '#/i18n/TranslationProvider';
import { Screen } from '#/ui/Screen';
import { C } from '../kit/colors';
import { Button } from '../kit/kit';
import { LanguageButton } from '../kit/LanguageButton';
import { Community } from './pictures/Community';
import { Connect } from './pictures/Connect';
import { Create } from './pictures/Create';

const slides = [
  {
    title: 'Stay close to your people',
    Picture: Connect,
    text: 'Share moments and chat with friends and family',
    subtext: 'Posts, photos, stories and messages, all in one place.',
  },
  {
    title: 'Create and earn',
    Picture: Create,
    text: 'Make reels people love',
    subtext: 'Grow your audience and earn from gifts and subscriptions.',
  },
  {
    title: 'Be part of the community',
    Picture: Community,
    text: 'Go live and join groups',
    subtext: 'Stream to your followers and meet people who share your interests.',
  },
];
const last = slides.length - 1;
const within = (place: number) => Math.min(last, Math.max(0, place));

/** What a newcomer sees first: three pictures to leaf through. */
export function Intro({ onDone }: { onDone: () => void }) {
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const { isRTL } = useLanguage();
  const [page, setPage] = useState(0);
  // The slide in view; between two of them while a finger moves it.
  const [place] = useState(() => new Animated.Value(0));
  const forward = isRTL ? 1 : -1;

  const show = (next: number) => {
    setPage(next);
    Animated.spring(place, { toValue: next, speed: 16, bounciness: 0, useNativeDriver: false }).start();
  };

  const swipe = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
    onPanResponderMove: (_, { dx }) => place.setValue(within(page + (forward * dx) / width)),
    onPanResponderRelease: (_, { dx, vx }) => {
      const far = Math.abs(dx) > width / 4 || Math.abs(vx) > 0.3;
      show(within(page + (far ? Math.sign(forward * dx) : 0)));
    },
    onPanResponderTerminate: () => show(page),
  });

  return (
    <Screen background={C.page} width="100%">
      <View style={styles.pager} {...swipe.panHandlers}>
        <Animated.View
          style={[
            styles.row,
            { width: width * slides.length, transform: [{ translateX: Animated.multiply(place, forward * width) }] },
          ]}
        >
          {slides.map(({ title, Picture, text, subtext }, index) => (
            <ScrollView
              key={title}
              aria-hidden={index !== page}
              showsVerticalScrollIndicator={false}
              style={{ width }}
              contentContainerStyle={styles.slide}
            >
              <Text accessibilityRole="header" style={styles.title}>
                {title}
              </Text>
              <View style={[styles.picture, { width: width * 0.8, maxHeight: Math.min(width * 0.8, 360) }]}>
                <Picture />
              </View>
              <View style={styles.texts}>
                <Text style={styles.text}>{text}</Text>
                <Text style={styles.subtext}>{subtext}</Text>
              </View>
            </ScrollView>
          ))}
        </Animated.View>
      </View>
      <View style={styles.dots}>
        {slides.map(({ title }, index) => (
          <Ionicons
            key={title}
            name="ellipse"
            size={index === page ? 11 : 8}
            color={index === page ? '#000000' : C.hint}
          />
        ))}
      </View>
      <View style={[styles.button, { paddingBottom: Math.max(0, D.space.lg - insets.bottom) }]}>
        <Button
          title={page === last ? 'Get Started' : 'Next'}
          onPress={page === last ? onDone : () => show(page + 1)}
        />
      </View>
      <View style={[styles.language, { top: insets.top + 30 }]}>
        <LanguageButton />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  pager: { flex: 1, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row' },
  slide: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 72,
    paddingBottom: D.space.lg,
    paddingHorizontal: D.space.xxl,
  },
  title: { fontSize: 24, lineHeight: 30, fontWeight: 'bold', textAlign: 'center', color: C.text },
  // A low window leaves less for the picture, and then scrolls.
  picture: { flexGrow: 1, flexBasis: 120, marginVertical: D.space.xl },
  // Two lines each, so that the next slide's title doesn't jump.
  texts: { minHeight: 104, alignItems: 'center' },
  text: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center', color: C.text },
  subtext: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: C.sub, marginTop: D.space.sm, maxWidth: 300 },
  dots: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: D.space.sm, height: 32 },
  button: {
    width: '100%',
    maxWidth: D.column.form,
    alignSelf: 'center',
    paddingHorizontal: D.space.xl,
    paddingTop: D.space.sm,
  },
  language: { position: 'absolute', end: 12 },
});
