import { StyleSheet } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { type FormColors, formColors } from '#/ui/form/colors';

/** The portal's buttons are dark. */
export const jobColors: FormColors = {
  ...formColors,
  accent: '#27457F',
  accentPressed: '#1E3766',
  borderFocus: '#27457F',
};

/** Windows wider than this get larger type and two columns. */
export const WIDE = 768;

export const look = StyleSheet.create({
  grow: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  card: {
    padding: 14,
    borderRadius: D.radius.lg,
    borderWidth: 1,
    borderColor: D.hairline,
    backgroundColor: D.surface,
  },
  pressed: { opacity: 0.7 },
  disc: {
    width: 44,
    height: 44,
    borderRadius: D.radius.lg,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.primarySoft,
  },
  list: { gap: D.space.md, padding: D.space.lg },
  bar: { padding: D.space.md, paddingHorizontal: D.space.lg, borderTopWidth: 1, borderColor: D.hairline },
});
