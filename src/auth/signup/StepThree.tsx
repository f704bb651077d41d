import { useState } from 'react';
import type { ScreenProps } from '#/core/navigation/route';
import { storage } from '#/core/storage';
import { useAction } from '#/core/useAction';
import { AuthPage } from '../kit/AuthPage';
import { Button, Field, Form, Heading, Note } from '../kit/kit';
import { useMainField } from '../kit/useMainField';

export default function StepThree({ navigation, route: { params } }: ScreenProps<'StepThree'>) {
  const [text, setText] = useState('');
  const field = useMainField();
  const name = text.trim().replace(/\s+/g, ' ');
  const valid = name.length >= 2;
  const { run: next } = useAction(async () => {
    if (!valid) return;
    await storage.set('tempname', name);
    navigation.navigate('StepFour', params);
  });
  return (
    <AuthPage onBack={navigation.goBack}>
      <Heading title="What's your name?" subtitle="Enter the name you use in real life." />
      <Form>
        <Field
          ref={field}
          label="Full name"
          value={text}
          onChangeText={setText}
          maxLength={30}
          autoComplete="name"
          returnKeyType="next"
          onSubmitEditing={next}
        />
        <Note>You can change this later in your profile settings.</Note>
        <Button title="Next" disabled={!valid} onPress={next} />
      </Form>
    </AuthPage>
  );
}
