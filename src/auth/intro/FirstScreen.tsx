import { useFocusEffect } from '@react-navigation/native';
import { type ComponentType, useState } from 'react';
import { StyleSheet } from 'react-native';
import { HOME_RESET } from '#/core/navigation/home';
import type { ScreenProps } from '#/core/navigation/route';
import { logFailure } from '#/core/net/errors';
import { requestAllPermissions } from '#/core/permissions/requestAllPermissions';
import { hasName, type SessionUser, storedUser } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { useAction } from '#/core/useAction';
import { Screen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { C } from '../kit/colors';

const AUTH_RESET = { index: 0, routes: [{ name: 'AuthScreen' as const }] };
const SIGN_UP_RESET = { index: 1, routes: [{ name: 'AuthScreen' as const }, { name: 'StepTwo' as const }] };

/** A number that was confirmed signs its user in before they have a password, a name and a birthday. */
const isSigningUp = async (user: SessionUser) => !hasName(user) && (await storage.get('regtype')) === 'mobile';

/** Where a start of the app leads: home, back into a sign-up, to the log-in screen or, the first time, through the intro. */
async function decide() {
  const user = await storedUser();
  if (user) {
    await storage.set('INTRO_SEEN', 'true');
    return (await isSigningUp(user)) ? SIGN_UP_RESET : HOME_RESET;
  }
  return (await storage.get('INTRO_SEEN')) === null ? undefined : AUTH_RESET;
}

const loadIntro = () => import('./Intro');

export default function FirstScreen({ navigation }: ScreenProps<'FirstScreen'>) {
  const [Intro, setIntro] = useState<ComponentType<{ onDone: () => void }>>();

  useFocusEffect(() => {
    // A pressed notification may open its screen meanwhile, which stays.
    let here = true;
    const go = (next: NonNullable<Awaited<ReturnType<typeof decide>>>) => here && navigation.reset(next);
    decide()
      .catch((error) => logFailure('Error loading user data:', error))
      .then((next) => (next ? go(next) : loadIntro().then((file) => setIntro(() => file.Intro))))
      // Without its file there is no intro, and everything else works.
      .catch(() => go(AUTH_RESET));
    return () => {
      here = false;
    };
  });

  // The button stands where "Next" was: whoever presses fast presses it twice.
  const { run: finish } = useAction(async () => {
    await storage.set('INTRO_SEEN', 'true');
    void requestAllPermissions();
    navigation.reset((await storedUser()) ? HOME_RESET : AUTH_RESET);
  });

  if (Intro) return <Intro onDone={finish} />;
  return (
    <Screen background={C.page}>
      <Spinner size="large" color={C.blue} style={styles.deciding} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  deciding: { flex: 1 },
});
