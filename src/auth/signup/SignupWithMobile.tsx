import { useState } from 'react';
import { asUaeMobile } from '#/core/mobileNumber';
import type { ScreenProps } from '#/core/navigation/route';
import { CHECK_CONNECTION } from '#/core/net/errors';
import { storage } from '#/core/storage';
import { useAction } from '#/core/useAction';
import { t } from '#/i18n/t';
import { AuthPage } from '../kit/AuthPage';
import { C } from '../kit/colors';
import { latinDigits } from '#/core/digits';
import { Button, Field, Form, Heading, LinkText, Note } from '../kit/kit';
import { useMainField } from '../kit/useMainField';
import { sendMobileCode } from './signupApi';

const UNAVAILABLE = "Sign-up by text message isn't available right now. Please use email.";

export default function SignupWithMobile({ navigation, route: { params } }: ScreenProps<'Signupwithmobile'>) {
  const [number, setNumber] = useState(() => asUaeMobile(params?.mobileno)?.slice(4) ?? '');
  const [error, setError] = useState('');
  const field = useMainField();

  const { run: next, busy } = useAction(
    async () => {
      const sent = asUaeMobile(number);
      if (!sent) return setError('Enter a valid UAE mobile number, like 50 123 4567.');
      setError('');
      const { status, ok, reply, message, retryAfter } = await sendMobileCode(sent);
      // Whoever went back meanwhile stays there.
      if (!navigation.isFocused()) return;
      if (status === 429) return navigation.navigate('OtpScreen', { mobileno: sent, retryAfter });
      if (!ok) return setError(status >= 500 || status === 404 ? UNAVAILABLE : message || UNAVAILABLE);
      const mobileno = typeof reply.mobileno === 'string' && reply.mobileno ? reply.mobileno : sent;
      await storage.setMany({ tempemail: mobileno, regtype: 'mobile' });
      navigation.navigate('OtpScreen', { mobileno });
    },
    () => setError(CHECK_CONNECTION),
  );

  return (
    <AuthPage
      onBack={navigation.goBack}
      footer={
        <LinkText title="Sign up with email instead" color={C.blue} onPress={() => navigation.popTo('StepOne')} />
      }
    >
      <Heading
        title="What's your mobile number?"
        subtitle="Enter the mobile number where you can be reached. We'll text you a code to confirm it's yours."
      />
      <Form>
        <Field
          ref={field}
          label="Mobile number"
          prefix="+971"
          value={number}
          onChangeText={(text) => {
            // The phone fills in the whole number, behind the code that stands there already.
            const local = latinDigits(text).replace(/^[^\d+]*(\+|00)971 */, '');
            setNumber(local.replace(/[^\d ]/g, ''));
            setError('');
          }}
          error={error}
          keyboardType="phone-pad"
          autoComplete="tel"
          returnKeyType="next"
          inputAccessoryViewButtonLabel={t('Next')}
          onSubmitEditing={next}
        />
        <Note>You may receive SMS notifications from us. Standard message rates may apply.</Note>
        <Button title="Next" disabled={!number.trim()} loading={busy} onPress={next} />
      </Form>
    </AuthPage>
  );
}
