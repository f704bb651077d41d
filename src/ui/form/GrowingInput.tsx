import { type Ref, useDeferredValue } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';

interface GrowingInputProps extends TextInputProps {
  /** Also its name for screen readers. */
  placeholder: string;
  ref?: Ref<TextInput>;
}

/** A rounded field beside its send button, which grows with its text up to the `maxHeight` of its style. */
export function GrowingInput({ style, ...input }: GrowingInputProps) {
  // An iPhone measures an emptied field by what stood there, and anew only when something else about it has changed.
  const empty = useDeferredValue(!input.value);
  return (
    <TextInput
      multiline
      placeholderTextColor={D.textSecondary}
      accessibilityLabel={t(input.placeholder)}
      {...input}
      style={[styles.input, { minWidth: empty ? 0 : 1 }, style]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    ...D.font.body,
    flex: 1,
    paddingHorizontal: 14,
    backgroundColor: D.raised,
    outlineStyle: 'solid',
    outlineWidth: 0,
    // A browser's field grows only when told to.
    ...({ fieldSizing: 'content' } as object),
  },
});
