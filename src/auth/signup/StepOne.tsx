import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import type { ScreenProps } from '#/core/navigation/route';
import { CHECK_CONNECTION } from '#/core/net/errors';
import { storage } from '#/core/storage';
import { useAppDispatch } from '#/core/store';
import { useAction } from '#/core/useAction';
import { AuthPage } from '../kit/AuthPage';
import { C } from '../kit/colors';
import { Button, EmailField, Form, Heading, LinkText } from '../kit/kit';
import { useMainField } from '../kit/useMainField';
import { chekEmailaddress, clearAuthError } from '../session';
import { sendEmailCode } from './signupApi';

const IN_USE = 'There is already an account with this email.';

export default function StepOne({ navigation }: ScreenProps<'StepOne'>) {
  const dispatch = useAppDispatch();
  const [text, setText] = useState('');
  const [error, setError] = useState('');
  const field = useMainField();
  useFocusEffect(() => void dispatch(clearAuthError()));
  const email = text.trim().toLowerCase();

  const { run: next, busy } = useAction(
    async () => {
      if (!/^\S+@\S+\.\S+$/.test(email)) return setError('Enter a valid email address.');
      setError('');
      const check = await dispatch(chekEmailaddress({ email }));
      if (chekEmailaddress.rejected.match(check))
        return setError(check.payload?.message || 'Something went wrong. Please try again.');
      if (check.payload.message === 'Email already in use') return setError(IN_USE);
      // It confirmed another address. Not removed: a full phone takes nothing out.
      await storage.set('emailProof', '');
      const { status, ok, message, retryAfter } = await sendEmailCode(email);
      // Whoever went back meanwhile stays there.
      if (!navigation.isFocused()) return;
      if (ok || status === 429) return navigation.navigate('ConfirmEmail', { email, retryAfter });
      if (status === 409) return setError(IN_USE);
      // A server that sends no codes takes addresses as they are.
      if (status === 404 || status === 503) return navigation.navigate('StepTwo');
      setError(message || 'Something went wrong. Please try again.');
    },
    () => setError(CHECK_CONNECTION),
  );

  return (
    <AuthPage
      onBack={navigation.goBack}
      footer={
        <LinkText title="I already have an account" color={C.blue} onPress={() => navigation.popTo('AuthScreen')} />
      }
    >
      <Heading
        title="What's your email?"
        subtitle="Enter the email where you can be reached. No one will see this on your profile."
      />
      <Form>
        <EmailField
          ref={field}
          label="Email"
          value={text}
          onChangeText={(typed) => {
            setText(typed);
            setError('');
          }}
          error={error}
          onSubmitEditing={next}
        />
        {error === IN_USE ? (
          <Button
            title="Log in to this account"
            onPress={() => navigation.popTo('AuthScreen', { identifier: email })}
          />
        ) : (
          <Button title="Next" disabled={!email} loading={busy} onPress={next} />
        )}
        <Button
          variant="plain"
          title="Sign up with mobile number"
          onPress={() => navigation.navigate('Signupwithmobile')}
        />
      </Form>
    </AuthPage>
  );
}
