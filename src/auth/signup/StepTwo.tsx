import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { storage } from '#/core/storage';
import { DodovuPalette as D } from '#/core/theme/palette';
import { AuthPage } from '../kit/AuthPage';
import { C } from '../kit/colors';
import { Button, Field, Form, Heading, PasswordOwner } from '../kit/kit';
import { useMainField } from '../kit/useMainField';

const rules = [
  { text: 'At least 8 characters', test: /.{8}/s },
  { text: 'At least one letter', test: /[a-z]/i },
  { text: 'At least one number', test: /\d/ },
  { text: 'At least one special character (!@#$%^&*?_)', test: /[!@#$%^&*?_]/ },
];

/** The same for the password that an iPhone suggests: its own has no special character but hyphens. */
const PASSWORD_RULES = 'minlength: 8; required: lower; required: upper; required: digit; required: [!@#$%^&*?_];';

export default function StepTwo({ navigation }: ScreenProps<'StepTwo'>) {
  const [account, setAccount] = useState('');
  const [password, setPassword] = useState('');
  const field = useMainField();
  const valid = rules.every(({ test }) => test.test(password));
  const next = () => {
    if (valid) navigation.navigate('StepThree', { password });
  };
  useEffect(() => {
    void storage.get('tempemail').then((login) => setAccount(login ?? ''));
  }, []);
  return (
    <AuthPage onBack={navigation.goBack}>
      <Heading
        title="Create a password"
        subtitle="Create a password with at least 8 letters, numbers and symbols. It should be something others can't guess."
      />
      <Form>
        <PasswordOwner name={account} />
        <Field
          ref={field}
          password
          label="Password"
          value={password}
          onChangeText={setPassword}
          autoComplete="new-password"
          passwordRules={PASSWORD_RULES}
          returnKeyType="next"
          onSubmitEditing={next}
        />
        <View style={styles.rules}>
          {rules.map(({ text, test }) => {
            const met = test.test(password);
            return (
              <View key={text} style={styles.rule}>
                <Ionicons name={met ? 'checkmark-circle' : 'ellipse-outline'} size={18} color={met ? C.ok : C.hint} />
                <Text style={[styles.text, { color: met ? C.text : C.sub }]}>{text}</Text>
              </View>
            );
          })}
        </View>
        <Button title="Next" disabled={!valid} onPress={next} />
      </Form>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  rules: { gap: D.space.sm, paddingVertical: D.space.xs },
  rule: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm },
  text: { flex: 1, fontSize: 14, lineHeight: 20 },
});
