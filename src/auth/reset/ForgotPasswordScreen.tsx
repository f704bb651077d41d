/*
 * Leads through a password reset in four steps: email, code, new password, done. The steps share
 * one component's state, so what was typed survives moving between them. `sendCode` requests a
 * code and opens the code step; that step checks only the length, and `reset` later sends address,
 * code and password in one call. A refused code therefore shows up after the password step and
 * leads back to the code.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { CHECK_CONNECTION } from '#/core/net/errors';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { t } from '#/i18n/t';
import { AuthPage } from '../kit/AuthPage';
import { CodeField } from '../kit/CodeField';
import { C } from '../kit/colors';
import { Button, EmailField, Field, Form, Heading, LinkText, Note, PasswordOwner } from '../kit/kit';
import { useBackWithin } from '#/core/navigation/useBackWithin';
import { useCountdown } from '../kit/useCountdown';
import { resetPassword, sendResetCode } from './resetApi';

/**
 * The subtitle of the code step spells this number out, so the two change together.
 */
const DIGITS = 6;
const UNAVAILABLE = "Password reset isn't available right now. Please try again later.";

/** The server's fault, not the user's: its own words would be of no use. */
const isDown = (status: number) => status >= 500 || status === 404;

export default function ForgotPasswordScreen({ navigation, route: { params } }: ScreenProps<'ForgotPasswordScreen'>) {
  const [step, setStep] = useState<'email' | 'code' | 'password' | 'done'>('email');
  const [text, setText] = useState(params?.email ?? '');
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  // Starts at 0, so nothing has to be waited for until a code has been requested.
  const [left, restart] = useCountdown(0);
  const email = text.trim();
  // "another1" passes with 8 characters, a letter and a digit; "forgotten" fails for want of a
  // digit. Only the letters a to z count as letters.
  const validPassword = password.length >= 8 && /[a-z]/i.test(password) && /\d/.test(password);
  const failed = () => setError(CHECK_CONNECTION);

  // Clears the error on the way, so a message meant for the next step must be set after this call.
  const go = (next: typeof step) => {
    setError('');
    setStep(next);
  };
  // Goes from password to code, from code to email, and from email out of the screen.
  const back = () => (step === 'email' ? navigation.goBack() : go(step === 'password' ? 'code' : 'email'));
  useBackWithin(step === 'code' || step === 'password', back);

  // Wraps a setter so that any edit also removes the error about the old input.
  const type = (set: (typed: string) => void) => (typed: string) => {
    set(typed);
    setError('');
  };

  const { run: sendCode, busy: sending } = useAction(async () => {
    // The return key gets here even while the button is disabled, so empty text is refused here
    // too. "layla@plendi" fails because no dot follows the @.
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) return setError('Enter a valid email address.');
    setError('');
    // Both success and 429 go on to the code step. Other refusals stay here: a 503 shows
    // `UNAVAILABLE`, a 400 shows its message if it has one.
    const { status, ok, message, retryAfter } = await sendResetCode(email);
    if (!ok && status !== 429) return setError(isDown(status) || !message ? UNAVAILABLE : message);
    // The code belongs to this address, whatever was typed meanwhile.
    setText(email);
    // After "too soon" the code that was sent before still holds.
    if (ok) setCode('');
    restart(ok ? 60 : retryAfter);
    go('code');
  }, failed);

  const { run: reset, busy: resetting } = useAction(async () => {
    // The field's return key calls this as well, past the disabled button.
    if (!validPassword) return;
    setError('');
    const { status, ok, message } = await resetPassword(email, code, password);
    if (ok) return go('done');
    // A 410, or a message that contains "code", falls through to the code step. A 400 saying
    // "Password too short" is shown here instead.
    if (status !== 410 && !/code/i.test(message)) return setError(isDown(status) || !message ? UNAVAILABLE : message);
    // Must come before `setError`, because `go` would wipe the message.
    go('code');
    setError(message || 'That code is not right. Check it and try again.');
  }, failed);

  if (step === 'done') {
    return (
      <AuthPage
        centered
        footer={<Button title="Log in" onPress={() => navigation.popTo('AuthScreen', { identifier: email })} />}
      >
        <Ionicons name="checkmark-circle" size={88} color={C.ok} style={styles.done} />
        <Heading
          centered
          title="Your password was changed"
          subtitle="You've been logged out of your other devices. Log in with your new password."
        />
      </AuthPage>
    );
  }

  if (step === 'password') {
    return (
      <AuthPage onBack={back}>
        <Heading
          title="Create a new password"
          subtitle="Create a password with at least 8 characters, including a letter and a number. You'll use it to log in."
        />
        <Form>
          <PasswordOwner name={email} />
          <Field
            key="password"
            autoFocus
            password
            label="New password"
            value={password}
            onChangeText={type(setPassword)}
            error={error}
            autoComplete="new-password"
            returnKeyType="done"
            onSubmitEditing={reset}
          />
          <Button title="Continue" disabled={!validPassword} loading={resetting} onPress={reset} />
        </Form>
      </AuthPage>
    );
  }

  if (step === 'code') {
    // Guards the return key and the button. `onFull` already moves on when the last digit is
    // typed, so the button serves whoever comes back to a code that is filled in.
    const full = code.length === DIGITS;
    return (
      <AuthPage onBack={back}>
        <Heading
          title="Enter the code"
          subtitle={t('If an account uses {{email}}, we sent it a 6-digit code. Enter it to continue.', { email })}
        />
        <Form>
          <CodeField
            key="code"
            autoFocus
            label="Code"
            digits={DIGITS}
            value={code}
            error={error}
            onCode={type(setCode)}
            onFull={() => go('password')}
            onSubmitEditing={() => full && go('password')}
          />
          <Button title="Continue" disabled={!full} onPress={() => go('password')} />
          <LinkText
            title={left > 0 ? t('Send a new code in {{n}}s', { n: left }) : 'Send a new code'}
            disabled={left > 0 || sending}
            onPress={sendCode}
          />
          <LinkText
            title="Use a different email"
            onPress={() => {
              // The code belonged to the old address. The back arrow, in contrast, leaves it in
              // place.
              setCode('');
              go('email');
            }}
          />
        </Form>
      </AuthPage>
    );
  }

  return (
    <AuthPage onBack={back}>
      <Heading title="Find your account" subtitle="Enter your email address." />
      <Form>
        <EmailField
          key="email"
          autoFocus
          label="Email"
          value={text}
          onChangeText={type(setText)}
          error={error}
          onSubmitEditing={sendCode}
        />
        <Note>You may receive an email from us with a code to reset your password.</Note>
        <Button title="Continue" disabled={!email} loading={sending} onPress={sendCode} />
      </Form>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  done: { alignSelf: 'center', marginBottom: D.space.lg },
});
