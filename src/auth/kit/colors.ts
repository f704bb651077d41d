/*
 * Holds the sign-in palette twice: `C` for direct use in styles, and `authColors` for the shared
 * form controls.
 */
import type { FormColors } from '#/ui/form/colors';

/** The colours of everything before and around signing in. */
export const C = {
  blue: '#0866FF',
  bluePressed: '#0757DB',
  text: '#1C2B33',
  sub: '#65676B',
  hint: '#8A8D91',
  border: '#CED0D4',
  borderFocus: '#0866FF',
  field: '#FFFFFF',
  page: '#FFFFFF',
  error: '#E41E3F',
  ok: '#31A24C',
} as const;

/**
 * Mostly reuses `C`, so a colour changed there reaches the form controls too.
 */
export const authColors: FormColors = {
  accent: C.blue,
  accentPressed: C.bluePressed,
  onAccent: '#FFFFFF',
  text: C.text,
  label: C.sub,
  hint: C.hint,
  border: C.border,
  borderFocus: C.borderFocus,
  field: C.field,
  pressed: '#F2F4F7',
  error: C.error,
};
