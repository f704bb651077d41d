import { type PropsWithChildren, useEffect } from 'react';
import { useColorScheme, View } from 'react-native';
import { create } from 'zustand';
import { useSteady } from '#/core/steady';
import { storage } from '#/core/storage';
import { setNight } from './nightRewrite';

const KEY = 'appearance:mode';
const choices = ['system', 'light', 'dark'] as const;

export type Appearance = (typeof choices)[number];

interface Chosen {
  preference: Appearance;
  phoneDark: boolean;
  /** The stored choice was read. */
  ready: boolean;
}

const useChosen = create<Chosen>(() => ({ preference: 'system', phoneDark: false, ready: false }));

const isNight = ({ preference, phoneDark }: Chosen) => (preference === 'system' ? phoneDark : preference === 'dark');

// Ahead of every component that listens: what is drawn because of a change is drawn in the new colours.
useChosen.subscribe((chosen) => setNight(isNight(chosen)));

function setPreference(preference: Appearance) {
  useChosen.setState({ preference });
  void storage.set(KEY, preference);
}

export function useNightMode() {
  const preference = useChosen((chosen) => chosen.preference);
  const isDark = useChosen(isNight);
  return { preference, isDark, setPreference };
}

/** Draws everything inside anew when night falls, as an element gets its colours when it is created. */
export function NightModeProvider({ children }: PropsWithChildren) {
  const phoneDark = useColorScheme() === 'dark';
  const steady = useSteady();
  const ready = useChosen((chosen) => chosen.ready);
  const { isDark } = useNightMode();

  useEffect(() => {
    if (!steady) useChosen.setState({ phoneDark });
  }, [steady, phoneDark]);

  useEffect(() => {
    storage
      .get(KEY)
      .catch(() => null)
      .then((stored) => {
        const preference = choices.find((choice) => choice === stored) ?? 'system';
        useChosen.setState({ preference, ready: true });
      });
  }, []);

  if (!ready) return <View style={{ flex: 1, backgroundColor: phoneDark ? '#000' : '#FFFFFF' }} />;
  return (
    <View key={isDark ? 'dark' : 'light'} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
