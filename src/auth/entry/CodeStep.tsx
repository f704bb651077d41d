import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { C } from '../kit/colors';
import { latinDigits } from '#/core/digits';
import { Button, Field, Form, LinkText } from '../kit/kit';
import { describeLoginFailure, useSignIn } from './useSignIn';

interface CodeStepProps {
  /** Of the sign-in that waits for its second step. */
  challengeToken: string;
  onRestart: () => void;
}

/** The second step of a sign-in, for accounts with two-factor authentication; it ends on the home screen. */
export function CodeStep({ challengeToken, onRestart }: CodeStepProps) {
  const [challenge, setChallenge] = useState(challengeToken);
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const signIn = useSignIn(setChallenge);
  const ready = code.trim() !== '';

  const { run: verify, busy } = useAction(async () => {
    if (!ready) return;
    setError('');
    // Authenticators show "123 456".
    const plain = latinDigits(code.trim()).replace(/^(\d{3})[\s-](\d{3})$/, '$1$2');
    const failure = await signIn({ challengeToken: challenge, code: plain });
    if (failure)
      setError(describeLoginFailure(failure, 'The email, mobile number or password you entered is incorrect.'));
  });

  return (
    <Form>
      <Text style={styles.text}>Enter a code from your authenticator app or one of your recovery codes.</Text>
      <Field
        label="Authentication or recovery code"
        value={code}
        onChangeText={(text) => {
          setCode(text);
          setError('');
        }}
        error={error}
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="one-time-code"
        returnKeyType="go"
        onSubmitEditing={verify}
      />
      <Button title="Verify and log in" disabled={!ready} loading={busy} onPress={verify} />
      <LinkText title="Start sign-in again" onPress={onRestart} />
    </Form>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 15, lineHeight: 21, textAlign: 'center', color: C.text, marginBottom: D.space.xs },
});
