import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openAppSettings } from '#/core/links';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { loadScanner } from '#/platform/loadScanner';
import { permissions } from '#/platform/permissions';
import type { QrScannerProps } from '#/platform/scanner';
import { IconButton } from '#/ui/IconButton';
import { CodeStep } from '../../entry/CodeStep';
import { useSignIn } from '../../entry/useSignIn';
import { AuthPage } from '../../kit/AuthPage';
import { C } from '../../kit/colors';
import { Button, Field, Form, Heading, LinkText, Note } from '../../kit/kit';
import { useBackWithin } from '#/core/navigation/useBackWithin';
import { isLinkText, readLinkCode, withoutPrefix } from './linkCode';

/** Signs this phone in with a code that another phone of the account shows. */
export default function LinkDeviceScreen({ navigation }: ScreenProps<'LinkDeviceScreen'>) {
  const [text, setText] = useState('');
  const [error, setError] = useState('');
  const [challenge, setChallenge] = useState('');
  // Only there while the camera is open.
  const [Scanner, setScanner] = useState<ComponentType<QrScannerProps>>();
  const closeScanner = () => setScanner(undefined);
  const signIn = useSignIn(setChallenge);

  const { run: redeem, busy } = useAction(async (input: string) => {
    const linkCode = readLinkCode(input);
    if (!linkCode) return setError('Enter the 8-character code shown on your other phone.');
    setError('');
    const failure = await signIn({ linkCode });
    if (failure) setError(failure.message || 'Could not link this phone. Try a new code.');
  });

  const noCamera = (refused: boolean) => {
    closeScanner();
    setError(
      refused
        ? 'Allow the camera to scan the code, or type it instead.'
        : 'The camera could not be opened. Type the code instead.',
    );
    if (refused) openAppSettings().catch(() => undefined);
  };

  const openScanner = async () => {
    setError('');
    if (!(await permissions.request('camera'))) return noCamera(true);
    loadScanner().then(
      ({ QrScanner }) => setScanner(() => QrScanner),
      () => noCamera(false),
    );
  };

  const takeCode = (scanned: string[]) => {
    const found = scanned.find(isLinkText);
    if (!found) return;
    closeScanner();
    setText(withoutPrefix(found));
    void redeem(found);
  };

  // The camera goes first.
  useBackWithin(Scanner !== undefined, closeScanner);

  if (challenge) {
    return (
      <AuthPage onBack={navigation.goBack}>
        <Heading title="Link to your account" />
        <CodeStep challengeToken={challenge} onRestart={() => setChallenge('')} />
      </AuthPage>
    );
  }

  return (
    <AuthPage onBack={navigation.goBack}>
      <Heading
        title="Link to your account"
        subtitle="On a phone that is already signed in, open Settings → Linked devices → Link a device. Then scan the QR or type the code."
      />
      <Form>
        {Scanner ? (
          <View style={styles.camera}>
            <Scanner onCodes={takeCode} onFail={noCamera} />
            <View pointerEvents="none" style={styles.finder} />
            <IconButton
              icon="close"
              label="Stop scanning"
              size={22}
              color={V.text}
              disc={36}
              fill={V.scrimStrong}
              onPress={closeScanner}
              style={styles.close}
            />
          </View>
        ) : (
          <Button title="Scan QR code" variant="outline" disabled={busy} onPress={openScanner} />
        )}
        <Field
          label="Code (e.g. ABCD-2345)"
          value={text}
          onChangeText={(typed) => {
            // Cut only here: what is pasted may begin with a space.
            setText(withoutPrefix(typed.trim()).toUpperCase().slice(0, 9));
            setError('');
          }}
          error={error}
          autoCapitalize="characters"
          autoCorrect={false}
          autoComplete="off"
          returnKeyType="go"
          onSubmitEditing={() => redeem(text)}
        />
        <Button title="Link this phone" loading={busy} disabled={!readLinkCode(text)} onPress={() => redeem(text)} />
        <Note>The code works once and expires after two minutes. Your other phone stays signed in.</Note>
        <LinkText
          title="Log in with a password instead"
          color={C.blue}
          onPress={() => navigation.popTo('AuthScreen')}
        />
      </Form>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  camera: {
    height: 280,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.background,
  },
  finder: { width: 180, height: 180, borderWidth: 3, borderColor: V.text, borderRadius: 20 },
  close: { position: 'absolute', top: D.space.md, end: D.space.md },
});
