/*
 * Gives the sign-in pages their building blocks. Some wrap the app's shared form controls and hand
 * them `authColors`; the rest are small layout and text pieces styled here. The wrappers spread
 * the caller's props last, so their own values are defaults: `EmailField` builds on `Field`, and
 * `CodeField` replaces the `submitBehavior` that `Field` sets.
 */
import type { ComponentProps, PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { Product_name } from '#/core/config';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button as AnyButton } from '#/ui/form/Button';
import { Field as AnyField } from '#/ui/form/Field';
import { SelectField as AnySelectField } from '#/ui/form/SelectField';
import { authColors, C } from './colors';

/**
 * A caller that passes `colors` replaces the whole set, not single colours of it.
 */
export const Button = (props: ComponentProps<typeof AnyButton>) => <AnyButton colors={authColors} {...props} />;
/** The keyboard stays after its return key: what was typed may be refused. */
export const Field = (props: ComponentProps<typeof AnyField>) => (
  <AnyField colors={authColors} submitBehavior="submit" {...props} />
);

/** For an address, or whatever else an account is known by. */
export const EmailField = (props: ComponentProps<typeof Field>) => (
  <Field keyboardType="email-address" autoComplete="email" returnKeyType="next" {...props} />
);

/**
 * Says unseen whose new password the page asks for: a phone would save it under no name, or in place of another account's.
 * Android passes over fields that can't be edited.
 */
export const PasswordOwner = ({ name }: { name: string }) => (
  <TextInput aria-hidden tabIndex={-1} autoComplete="username" value={name} style={styles.owner} />
);

export const SelectField = (props: ComponentProps<typeof AnySelectField>) => (
  <AnySelectField colors={authColors} {...props} />
);

/** What a page asks for, one below the other. */
export const Form = ({ children }: PropsWithChildren) => <View style={styles.form}>{children}</View>;

/**
 * An empty subtitle is left out like a missing one, so no gap is kept for it.
 */
export function Heading({ title, subtitle, centered }: { title: string; subtitle?: string; centered?: boolean }) {
  const place = centered && styles.centered;
  return (
    <View style={styles.heading}>
      <Text accessibilityRole="header" style={[styles.title, place]}>
        {title}
      </Text>
      {subtitle ? <Text style={[styles.subtitle, place]}>{subtitle}</Text> : null}
    </View>
  );
}

/**
 * Everything scales with `size`: at 64 the circle has radius 32, the word a font size of 20.48 and
 * a letter spacing of -0.96. The phone's text size setting is kept out, since the circle wouldn't
 * grow with the word.
 */
export function Logo({ size = 64 }: { size?: number }) {
  return (
    <View style={[styles.logo, { width: size, height: size, borderRadius: size / 2 }]}>
      <Text
        notranslate
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.word, { fontSize: size * 0.32, letterSpacing: size * -0.015 }]}
      >
        {Product_name}
      </Text>
    </View>
  );
}

interface LinkTextProps {
  title: string;
  onPress: () => void;
  color?: string;
  disabled?: boolean;
}

/**
 * While disabled, the hint colour wins over `color`, so the caller needn't change it.
 */
export function LinkText({ title, onPress, color = C.text, disabled }: LinkTextProps) {
  return (
    <Pressable
      accessibilityRole="link"
      disabled={disabled}
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [styles.link, pressed && { opacity: 0.6 }]}
    >
      <Text style={[styles.linkText, { color: disabled ? C.hint : color }]}>{title}</Text>
    </Pressable>
  );
}

export const Note = ({ children }: PropsWithChildren) => <Text style={styles.note}>{children}</Text>;

/**
 * `owner` is positioned absolutely, so the form's `gap` adds no space for it, and it lets touches
 * through. `link` is at least 32 high, which `hitSlop` extends to 48.
 */
const styles = StyleSheet.create({
  form: { gap: D.space.md },
  owner: { position: 'absolute', width: '100%', height: 1, padding: 0, color: 'transparent', pointerEvents: 'none' },
  heading: { gap: D.space.sm, marginBottom: D.space.xl },
  title: { fontSize: 26, lineHeight: 32, fontWeight: '700', color: C.text },
  subtitle: { fontSize: 15, lineHeight: 21, color: C.sub },
  centered: { textAlign: 'center' },
  logo: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center', backgroundColor: C.blue },
  word: { color: authColors.onAccent, fontWeight: '800' },
  link: { alignSelf: 'center', minHeight: 32, justifyContent: 'center' },
  linkText: { fontSize: 15, fontWeight: '600', textAlign: 'center' },
  note: { fontSize: 13, lineHeight: 18, color: C.sub },
});
