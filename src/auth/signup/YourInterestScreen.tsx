import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { HOME_RESET } from '#/core/navigation/home';
import type { ScreenProps } from '#/core/navigation/route';
import { CHECK_CONNECTION } from '#/core/net/errors';
import { currentUserId } from '#/core/session/storedUser';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { AlertText } from '#/ui/AlertText';
import { AuthPage } from '../kit/AuthPage';
import { C } from '../kit/colors';
import { Button, Heading } from '../kit/kit';
import { saveInterests } from './signupApi';

/** The server knows the topics by these names. */
const INTEREST_TOPICS = [
  'Food & Drink',
  'Beauty & Style',
  'Music',
  'Fitness & Health',
  'Vlogs',
  'Comedy',
  'Sports',
  'Entertainment Culture',
  'Science & Education',
  'Family',
  'Motivation & Advice',
  'Dance',
  'Travel',
  'Gaming',
  'Pets',
  'Automotive & Vehicle',
  'DIY',
  'Art',
  'Anime & Comics',
  'Life Hacks',
  'Outdoors',
  'Oddly Satisfying',
  'Home & Garden',
];

export default function YourInterestScreen({ navigation }: ScreenProps<'YourInterestScreen'>) {
  const [picked, setPicked] = useState<string[]>([]);
  const [error, setError] = useState('');
  const toggle = (topic: string) =>
    setPicked(picked.includes(topic) ? picked.filter((one) => one !== topic) : [...picked, topic]);

  const { run: finish, busy } = useAction(
    async () => {
      if (picked.length) {
        setError('');
        const { ok, message } = await saveInterests(await currentUserId(), picked);
        if (!ok || message !== 'interested updated')
          return setError(message || 'Could not save your interests. You can skip this for now.');
      }
      navigation.reset(HOME_RESET);
    },
    () => setError(CHECK_CONNECTION),
  );

  const footer = (
    <>
      {error ? <AlertText style={styles.error}>{error}</AlertText> : null}
      <Button
        title={picked.length ? 'Next' : 'Skip'}
        variant={picked.length ? 'primary' : 'plain'}
        loading={busy}
        onPress={finish}
      />
    </>
  );

  return (
    <AuthPage footer={footer}>
      <Heading
        title="What are you into?"
        subtitle="Pick a few topics so we can show you reels and posts you'll like. You can change these any time."
      />
      <View style={styles.topics}>
        {INTEREST_TOPICS.map((topic) => {
          const on = picked.includes(topic);
          return (
            <Pressable
              key={topic}
              role="checkbox"
              aria-checked={on}
              onPress={() => toggle(topic)}
              style={({ pressed }) => [styles.topic, on && styles.on, pressed && { opacity: 0.7 }]}
            >
              {on ? <Ionicons name="checkmark" size={16} color={D.onPrimary} /> : null}
              <Text style={[styles.name, on && { color: D.onPrimary }]}>{topic}</Text>
            </Pressable>
          );
        })}
      </View>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  topics: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  topic: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.xs,
    minHeight: 40,
    paddingHorizontal: 18,
    borderRadius: 20,
    backgroundColor: D.fill,
  },
  // The tick takes its room from both sides, so that no other topic moves.
  on: { backgroundColor: C.blue, paddingHorizontal: D.space.sm },
  name: { ...D.font.name, color: C.text },
  error: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: C.error },
});
