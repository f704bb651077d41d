import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { CHECK_CONNECTION, serverMessage } from '#/core/net/errors';
import { isRefusal } from '#/core/net/http';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { AlertText } from '#/ui/AlertText';
import { QrCode } from '#/ui/QrCode';
import { Spinner } from '#/ui/Spinner';
import { AuthPage } from '../../kit/AuthPage';
import { CodeField } from '../../kit/CodeField';
import { C } from '../../kit/colors';
import { Button, Field, Form, Heading, LinkText, Note } from '../../kit/kit';
import { changeTwoFactor, setUpTwoFactor, type TwoFactorSetup, twoFactorStatus } from './twoFactorApi';

const DIGITS = 6;

/** Turns the second step of signing in on and off. The recovery codes are held here alone, until the user has saved them. */
export default function TwoFactor({ navigation }: ScreenProps<'TwoFactor'>) {
  const [setup, setSetup] = useState<TwoFactorSetup>();
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  const [recoveryCodes, setRecoveryCodes] = useState<string[]>([]);
  const [changeError, setChangeError] = useState('');

  const {
    data: status,
    error: loadError,
    reload,
    change: show,
  } = useServerData({
    name: ['two-factor'],
    enabled: useIsFocused(),
    load: async () => {
      const loaded = await twoFactorStatus();
      setChangeError('');
      return loaded;
    },
  });
  const error = changeError || (loadError ? serverMessage(loadError, 'Could not load two-factor settings') : '');

  const clear = () => {
    setSetup(undefined);
    setCode('');
    setPassword('');
  };

  // One at a time, whichever button it is.
  const { run, busy } = useAction(
    async (work: () => Promise<void>) => {
      setChangeError('');
      await work();
    },
    (failure) => {
      setChangeError(serverMessage(failure, 'Could not update two-factor authentication', CHECK_CONNECTION));
      // Only the answer may have been lost.
      return twoFactorStatus().then(
        (now) => {
          if (now.enabled !== status?.enabled) {
            clear();
            // It is off, as asked: whoever tried again would turn it on.
            if (!now.enabled && !isRefusal(failure)) setChangeError('');
          }
          show(() => now);
        },
        () => undefined,
      );
    },
  );

  const begin = () => run(async () => setSetup(await setUpTwoFactor()));

  const change = (...how: Parameters<typeof changeTwoFactor>) =>
    run(async () => {
      const codes = await changeTwoFactor(...how);
      clear();
      setRecoveryCodes(codes);
      await reload();
    });

  const complete = code.length === DIGITS;
  const enable = () => complete && change('enable', { code });
  const codeField = (
    <CodeField
      label="Authenticator code"
      digits={DIGITS}
      value={code}
      onCode={setCode}
      onSubmitEditing={setup && enable}
    />
  );

  function view() {
    if (!status) return error ? <Button title="Retry" onPress={() => void reload()} /> : <Spinner color={C.blue} />;
    if (recoveryCodes.length) {
      return (
        <>
          <Heading
            title="Save your recovery codes"
            subtitle="Each code works once. These codes are shown only now. Store them somewhere safe."
          />
          <Text notranslate selectable style={styles.codes}>
            {recoveryCodes.join('\n')}
          </Text>
          <Button title="I saved these codes" onPress={() => setRecoveryCodes([])} />
        </>
      );
    }
    if (status.enabled) {
      return (
        <>
          <View>
            <Text style={styles.text}>Two-factor authentication is on.</Text>
            <Text style={styles.text}>{`Recovery codes remaining: ${status.recoveryCodesRemaining}`}</Text>
          </View>
          {codeField}
          <Button
            title="Replace recovery codes"
            loading={busy}
            disabled={!complete}
            onPress={() => change('recovery-codes', { code })}
          />
          <Note>Your old recovery codes will stop working when you replace them.</Note>
          <Field
            label="Password"
            password
            autoComplete="current-password"
            value={password}
            onChangeText={setPassword}
          />
          <Button
            title="Turn off two-factor authentication"
            loading={busy}
            disabled={!complete || !password}
            onPress={() => change('disable', { password, code })}
          />
        </>
      );
    }
    if (setup) {
      return (
        <>
          <Text style={styles.text}>Scan this QR code with your authenticator, or enter the setup key manually.</Text>
          <View style={styles.qr}>
            <QrCode text={setup.otpauthUrl} size={200} />
          </View>
          <Text notranslate selectable style={styles.key}>
            {setup.secret}
          </Text>
          {codeField}
          <Button title="Enable two-factor authentication" loading={busy} disabled={!complete} onPress={enable} />
          <LinkText title="Cancel setup" disabled={busy} onPress={clear} />
        </>
      );
    }
    return <Button title="Set up authenticator" loading={busy} onPress={begin} />;
  }

  return (
    <AuthPage onBack={navigation.goBack} topError={error}>
      <Heading title="Two-factor authentication" subtitle="Use an authenticator app to protect your sign-in." />
      {error ? <AlertText style={styles.error}>{error}</AlertText> : null}
      <Form>{view()}</Form>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  error: { fontSize: 15, lineHeight: 21, color: '#B42318', marginBottom: D.space.lg },
  text: { fontSize: 15, lineHeight: 22, color: C.text },
  codes: { fontSize: 18, lineHeight: 28, color: C.text },
  qr: { alignItems: 'center' },
  key: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: C.text },
});
