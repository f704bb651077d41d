import { type Ref, useState } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from '../IconButton';
import { type FormColors, formColors } from './colors';
import { ErrorRow, FloatingLabel, frame } from './Frame';

// A phone's dictionary knows no addresses and few of the names here: "Saeed" would become "Saved".
const address = { autoCapitalize: 'none', autoCorrect: false } as const;
const name = { autoCapitalize: 'words', autoCorrect: false } as const;

/** How a phone helps with what a field is for. */
const habits: { [use in NonNullable<TextInputProps['autoComplete']>]?: TextInputProps } = {
  username: address,
  email: address,
  name,
  'given-name': name,
  'additional-name': name,
  'family-name': name,
};

interface FieldProps extends TextInputProps {
  label: string;
  error?: string;
  /** Hidden at first, with an eye to show it. */
  password?: boolean;
  /** Stands before the text and isn't part of it, such as "+971". */
  prefix?: string;
  colors?: FormColors;
  ref?: Ref<TextInput>;
}

export function Field({
  label,
  error,
  password,
  prefix,
  colors = formColors,
  value,
  onFocus,
  onBlur,
  style,
  ...input
}: FieldProps) {
  const [focused, setFocused] = useState(false);
  const [hidden, setHidden] = useState(true);
  const border = error ? colors.error : focused ? colors.borderFocus : colors.border;
  return (
    <View>
      <View style={[frame.frame, { backgroundColor: colors.field, borderColor: border }]}>
        <FloatingLabel
          label={label}
          raised={focused || !!value || !!prefix || !!input.placeholder}
          error={error}
          colors={colors}
        />
        <View style={[styles.row, !!prefix && number]}>
          {prefix ? (
            <Text notranslate style={[styles.prefix, { color: colors.text }]}>
              {prefix}
            </Text>
          ) : null}
          <TextInput
            accessibilityLabel={t(label)}
            keyboardType="default"
            // An iPhone's number pads have no return key: this one stands above them.
            inputAccessoryViewButtonLabel={t('Done')}
            placeholderTextColor={colors.hint}
            // An iPhone scrolls the innermost view that scrolls: such a field would stay behind the keyboard.
            scrollEnabled={!input.multiline}
            {...(password ? address : input.autoComplete && habits[input.autoComplete])}
            {...input}
            secureTextEntry={password && hidden}
            value={value}
            onFocus={(event) => {
              setFocused(true);
              onFocus?.(event);
            }}
            onBlur={(event) => {
              setFocused(false);
              onBlur?.(event);
            }}
            style={[
              styles.input,
              { color: colors.text },
              !!prefix && styles.besidePrefix,
              password && styles.besideEye,
              style,
            ]}
          />
        </View>
        {password ? (
          <View style={styles.eye}>
            <IconButton
              icon={hidden ? 'eye-off-outline' : 'eye-outline'}
              label={hidden ? 'Show password' : 'Hide password'}
              size={22}
              color={colors.label}
              onPress={() => setHidden(!hidden)}
            />
          </View>
        ) : null}
      </View>
      {error ? <ErrorRow colors={colors}>{error}</ErrorRow> : null}
    </View>
  );
}

// Numbers run from left to right in every language. The browser's `StyleSheet` doesn't know the property, its views do.
const number: ViewStyle = { direction: 'ltr', gap: 6 };

/** Leaves room for the label. */
const below = { paddingTop: D.space.xxl, paddingBottom: 6 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  prefix: { fontSize: 16, ...below },
  // As high as the frame, so that a press on the label is one on the text.
  input: { flex: 1, minHeight: 56, fontSize: 16, paddingHorizontal: 0, ...below, minWidth: 0 },
  besidePrefix: { textAlign: 'left' },
  besideEye: { marginEnd: 36 },
  eye: { position: 'absolute', end: 14, top: 0, bottom: 0, justifyContent: 'center' },
});
