import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { useAppDispatch } from '#/core/store';
import { useAction } from '#/core/useAction';
import { AuthPage } from '../kit/AuthPage';
import { C } from '../kit/colors';
import { Button, Field, Form, Heading, LinkText } from '../kit/kit';
import { useMainField } from '../kit/useMainField';
import { clearAuthError } from '../session';
import { CodeStep } from './CodeStep';
import { describeLoginFailure, useSignIn } from './useSignIn';

/** Asks for the password of an e-mail address that is known already. */
export default function StepFive({ navigation, route: { params } }: ScreenProps<'StepFive'>) {
  const email = params?.email ?? '';
  const dispatch = useAppDispatch();
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const [challenge, setChallenge] = useState('');
  const signIn = useSignIn(setChallenge);
  const field = useMainField();
  useFocusEffect(() => void dispatch(clearAuthError()));

  const { run: logIn, busy } = useAction(async () => {
    if (!password) return;
    setError('');
    const failure = await signIn({ email, password });
    if (failure) setError(describeLoginFailure({ message: failure.message }, 'The password you entered is incorrect.'));
  });

  const restart = () => {
    setChallenge('');
    setPassword('');
  };

  return (
    <AuthPage onBack={navigation.goBack}>
      <Heading title="Enter your password" />
      <Form>
        {email ? (
          <Text notranslate style={styles.email}>
            {email}
          </Text>
        ) : null}
        {challenge ? (
          <CodeStep challengeToken={challenge} onRestart={restart} />
        ) : (
          <>
            <Field
              ref={field}
              password
              label="Password"
              value={password}
              onChangeText={(text) => {
                setPassword(text);
                setError('');
              }}
              error={error}
              autoComplete="current-password"
              returnKeyType="go"
              onSubmitEditing={logIn}
            />
            <Button title="Log in" disabled={!password} loading={busy} onPress={logIn} />
          </>
        )}
        <LinkText title="Forgot password?" onPress={() => navigation.navigate('ForgotPasswordScreen', { email })} />
      </Form>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  email: { fontSize: 15, color: C.sub, marginTop: -12 },
});
