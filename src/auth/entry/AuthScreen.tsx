import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { Product_name } from '#/core/config';
import { asUaeMobile } from '#/core/mobileNumber';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { AuthPage } from '../kit/AuthPage';
import { C } from '../kit/colors';
import { Button, EmailField, Field, Form, LinkText, Logo } from '../kit/kit';
import { LanguageButton } from '../kit/LanguageButton';
import { TermsLine } from '../kit/TermsLine';
import { CodeStep } from './CodeStep';
import { GOOGLE_FAILED, googleSignInEnabled, googleToken } from './google';
import { useLoginForm } from './useLoginForm';
import { describeLoginFailure, useSignIn } from './useSignIn';

export default function AuthScreen({ navigation, route: { key, params } }: ScreenProps<'AuthScreen'>) {
  const [compact, setCompact] = useState(false);
  const passwordField = useRef<TextInput>(null);

  const form = useLoginForm(key, params?.identifier);
  const { identifier, password, challenge, change, run, busy } = form;

  // Another screen comes back here with the account to log in to.
  const [opened, setOpened] = useState(params);
  if (params !== opened) {
    setOpened(params);
    if (params?.identifier) change({ identifier: params.identifier, password: '', challenge: '', error: '' });
  }
  useEffect(() => {
    if (!params?.identifier) return;
    const timer = setTimeout(() => passwordField.current?.focus(), 300);
    return () => clearTimeout(timer);
  }, [params]);

  const mobile = asUaeMobile(identifier);
  const ready = identifier.trim() !== '' && password !== '';
  const signIn = useSignIn((token) => change({ challenge: token, password: '' }));

  const logIn = () =>
    ready &&
    run(async () => {
      const failure = await signIn({ email: mobile ?? identifier.trim().toLowerCase(), password });
      return failure && describeLoginFailure(failure, 'The email, mobile number or password you entered is incorrect.');
    });

  const withGoogle = () =>
    run(async () => {
      const google = await googleToken();
      if (!google.idToken) return google.failure;
      const failure = await signIn({ idToken: google.idToken });
      return failure && (failure.message || GOOGLE_FAILED);
    });

  const footer = (
    <>
      <Button variant="outline" title="Create new account" onPress={() => navigation.navigate('StepOne')} />
      <Text notranslate style={styles.wordMark}>
        {Product_name}
      </Text>
    </>
  );

  return (
    <AuthPage footer={footer} onHeight={(height) => setCompact(height < 500)}>
      <View style={styles.language}>
        <LanguageButton />
      </View>
      <View style={compact ? styles.compactLogo : styles.logo}>
        <Logo />
      </View>
      {challenge ? (
        <CodeStep challengeToken={challenge} onRestart={() => change({ challenge: '' })} />
      ) : (
        <Form>
          <EmailField
            label="Email or mobile number"
            value={identifier}
            onChangeText={(text) => change({ identifier: text, error: '' })}
            autoComplete="username"
            onSubmitEditing={() => passwordField.current?.focus()}
          />
          <Field
            ref={passwordField}
            password
            label="Password"
            value={password}
            onChangeText={(text) => change({ password: text, error: '' })}
            error={form.error}
            autoComplete="current-password"
            returnKeyType="go"
            onSubmitEditing={logIn}
          />
          <Button title="Log in" disabled={!ready} loading={busy} onPress={logIn} />
          {googleSignInEnabled ? (
            <Button
              variant="outline"
              icon="logo-google"
              title="Sign in with Google"
              disabled={busy}
              onPress={withGoogle}
            />
          ) : null}
        </Form>
      )}
      <View style={styles.links}>
        <LinkText
          title="Forgot password?"
          onPress={() => navigation.navigate('ForgotPasswordScreen', { email: mobile ? '' : identifier.trim() })}
        />
        {challenge ? null : (
          <LinkText
            color={C.blue}
            title="Link to an account on another phone"
            onPress={() => navigation.navigate('LinkDeviceScreen')}
          />
        )}
        {mobile ? (
          <LinkText
            color={C.blue}
            title="Log in with a code instead"
            onPress={() => navigation.navigate('Signupwithmobile', { mobileno: mobile })}
          />
        ) : null}
      </View>
      <View style={styles.space} />
      <TermsLine lead="By continuing, you agree to our" />
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  language: { alignItems: 'center' },
  logo: { marginVertical: 48 },
  // Leaves room for the fields above an open keyboard.
  compactLogo: { marginVertical: D.space.md },
  links: { gap: D.space.md, marginTop: D.space.lg },
  space: { flex: 1, minHeight: 24 },
  wordMark: { alignSelf: 'center', fontSize: 15, fontWeight: '800', color: C.hint },
});
