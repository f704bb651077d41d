import { StyleSheet } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { type FormColors, formColors } from '#/ui/form/colors';

export const GOLD = '#FFD54F';
export const LIGHT_RED = '#FF8A9B';

/** Red buttons on a light sheet. */
export const liveColors: FormColors = { ...formColors, accent: V.accent, accentPressed: V.accentPressed };
/** The same on a dark one, or over the video. */
export const darkColors: FormColors = { ...liveColors, text: V.text, border: V.textTertiary, pressed: V.glass };

export const look = StyleSheet.create({
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: V.space.md,
    paddingHorizontal: 32,
    pointerEvents: 'none',
  },
  status: { ...V.font.name, ...V.textShadow, fontWeight: '600', textAlign: 'center' },
  error: { ...V.font.body, color: LIGHT_RED },
  buttons: { flexDirection: 'row', gap: V.space.md },
  half: { flex: 1 },
});
