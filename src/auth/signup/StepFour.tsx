import { useState } from 'react';
import type { ScreenProps } from '#/core/navigation/route';
import { CHECK_CONNECTION, serverMessage } from '#/core/net/errors';
import { useAction } from '#/core/useAction';
import { t } from '#/i18n/t';
import { DatePicker } from '#/ui/DatePicker';
import { AuthPage } from '../kit/AuthPage';
import { C } from '../kit/colors';
import { Button, Form, Heading, Note, SelectField } from '../kit/kit';
import { TermsLine } from '../kit/TermsLine';
import { ageOn, LEAST_AGE, monthOf } from './birthday';
import { register } from './register';

/** This day of the year, so many years ago. */
function yearsAgo(years: number) {
  const day = new Date();
  day.setFullYear(day.getFullYear() - years);
  return day;
}

export default function StepFour({ navigation, route: { params } }: ScreenProps<'StepFour'>) {
  const [birthday, setBirthday] = useState<Date>();
  const [choosing, setChoosing] = useState(false);
  const [error, setError] = useState('');
  const [limits] = useState(() => ({
    start: yearsAgo(25),
    minimum: new Date(new Date().getFullYear() - 120, 0, 1),
    maximum: new Date(),
  }));

  const { run: create, busy } = useAction(
    async () => {
      if (!birthday) return;
      if (ageOn(birthday) < LEAST_AGE) return setError('You need to be at least 18 to use Plendi.');
      setError('');
      const problem = await register(params.password, birthday);
      if (problem) return setError(problem);
      navigation.reset({ index: 0, routes: [{ name: 'YourInterestScreen' }] });
    },
    (failure) => setError(serverMessage(failure, 'Could not create your account. Please try again.', CHECK_CONNECTION)),
  );

  const footer = (
    <>
      <TermsLine lead="By tapping Sign up, you agree to our" linkColor={C.blue} />
      <Button title="Sign up" disabled={!birthday} loading={busy} onPress={create} />
    </>
  );

  return (
    <AuthPage onBack={navigation.goBack} footer={footer}>
      <Heading
        title="What's your birthday?"
        subtitle="Choose your date of birth. You can always make this private later."
      />
      <Form>
        <SelectField
          label={birthday ? t('Birthday ({{n}} years old)', { n: ageOn(birthday) }) : 'Birthday'}
          value={birthday && `${birthday.getDate()} ${t(monthOf(birthday))} ${birthday.getFullYear()}`}
          error={error}
          onPress={() => setChoosing(true)}
        />
        <Note>
          {t("You need to be at least {{n}} to use Plendi. Your birthday won't be shown publicly.", { n: LEAST_AGE })}
        </Note>
      </Form>
      <DatePicker
        visible={choosing}
        title="What's your birthday?"
        value={birthday ?? limits.start}
        minimum={limits.minimum}
        maximum={limits.maximum}
        onPick={(date) => {
          setBirthday(date);
          setError('');
        }}
        onClose={() => setChoosing(false)}
      />
    </AuthPage>
  );
}
