import { DodovuPalette as D } from '#/core/theme/palette';

/** What buttons and fields are drawn in; a room with a look of its own hands in its own set. */
export interface FormColors {
  accent: string;
  accentPressed: string;
  onAccent: string;
  text: string;
  label: string;
  hint: string;
  border: string;
  borderFocus: string;
  field: string;
  /** Behind an outlined button or a select field while it is pressed. */
  pressed: string;
  error: string;
}

export const formColors: FormColors = {
  accent: D.primary,
  accentPressed: D.primaryPressed,
  onAccent: D.onPrimary,
  text: D.text,
  label: D.textSecondary,
  hint: D.textTertiary,
  border: D.divider,
  borderFocus: D.primary,
  field: D.surface,
  pressed: '#F2F4F7',
  error: D.danger,
};
