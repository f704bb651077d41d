import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Animated, PanResponder, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '#/i18n/TranslationProvider';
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
    <View style={[styles.page, { paddingTop: insets.top, paddingBottom: Math.max(insets.bottom, 16) }]}>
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
      <View style={styles.button}>
        <Button
          title={page === last ? 'Get Started' : 'Next'}
          onPress={page === last ? onDone : () => show(page + 1)}
        />
      </View>
      <View style={[styles.language, { top: insets.top + 30 }]}>
        <LanguageButton />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: C.page },
  pager: { flex: 1, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row' },
  slide: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 72,
    paddingBottom: 16,
    paddingHorizontal: 24,
  },
  title: { fontSize: 24, lineHeight: 30, fontWeight: 'bold', textAlign: 'center', color: C.text },
  // A low window leaves less for the picture, and then scrolls.
  picture: { flexGrow: 1, flexBasis: 120, marginVertical: 20 },
  // Two lines each, so that the next slide's title doesn't jump.
  texts: { minHeight: 104, alignItems: 'center' },
  text: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center', color: C.text },
  subtext: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: C.sub, marginTop: 8, maxWidth: 300 },
  dots: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 8, height: 32 },
  button: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 20, paddingTop: 8 },
  language: { position: 'absolute', end: 12 },
});
