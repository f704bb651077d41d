import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { plainDigits } from '#/core/digits';
import { Field } from './kit';

interface CodeFieldProps extends Omit<ComponentProps<typeof Field>, 'value' | 'onChangeText'> {
  value: string;
  digits: number;
  onCode: (code: string) => void;
  /** Gets the code as soon as its last digit is there, however it came. */
  onFull?: (code: string) => void;
}

/** For a code of digits: takes "123-456" as well, typed, pasted or filled in by the phone. */
export const CodeField = ({ digits, onCode, onFull, ...field }: CodeFieldProps) => (
  <Field
    {...field}
    keyboardType="number-pad"
    // Before the code is full, its key would do nothing else.
    submitBehavior="blurAndSubmit"
    autoComplete="one-time-code"
    style={[styles.code, { letterSpacing: digits > 4 ? 6 : 8 }]}
    onChangeText={(text) => {
      const code = plainDigits(text).slice(0, digits);
      onCode(code);
      if (code.length === digits) onFull?.(code);
    }}
  />
);

const styles = StyleSheet.create({
  code: { fontSize: 20 },
});
