// Day colours only: night mode derives its own from them when an element is created.

const text = '#050505';
const textSecondary = '#65676B';
const textTertiary = '#8A8D91';

/** The light palette of the social network and most everyday screens. */
export const DodovuPalette = {
  primary: '#1877F2',
  primaryPressed: '#166FE5',
  primarySoft: '#E7F3FF',
  /** Words on that tint. Dark enough for night mode to lighten it, which it doesn't do with `primary`. */
  onPrimarySoft: '#0064D1',
  page: '#F0F2F5',
  surface: '#FFFFFF',
  /** Under what stands out from a sheet. By night it becomes lighter than the sheet, not darker as the page does. */
  raised: '#EAECEF',
  fill: '#E4E6EB',
  fillPressed: '#D8DADF',
  text,
  textSecondary,
  textTertiary,
  onPrimary: '#FFFFFF',
  divider: '#CED0D4',
  hairline: '#E4E6EB',
  backdrop: 'rgba(0,0,0,0.45)',
  danger: '#E41E3F',
  dangerSoft: '#FDECEE',
  onDangerSoft: '#BE1230',
  online: '#31A24C',
  radius: { sm: 6, md: 8, lg: 12, xl: 18, pill: 999 },
  space: { xs: 4, sm: 8, md: 12, lg: 16, xl: 20, xxl: 24 },
  font: {
    title: { fontSize: 17, fontWeight: '700', color: text },
    name: { fontSize: 15, fontWeight: '600', color: text },
    body: { fontSize: 15, fontWeight: '400', color: text, lineHeight: 20 },
    meta: { fontSize: 13, fontWeight: '400', color: textSecondary },
    action: { fontSize: 14, fontWeight: '600', color: textSecondary },
    tiny: { fontSize: 12, fontWeight: '400', color: textTertiary },
  },
  /** On a tablet or in a window screens keep the width of a column that reads well. */
  column: { wide: 640, form: 480 },
  card: { gap: 8, padding: 12, radius: 0 },
  avatar: { xs: 24, sm: 32, md: 40, lg: 56, xl: 84 },
  story: { width: 110, height: 196, radius: 12, gap: 8 },
} as const;

/** The dark palette of full-screen video: everything lies over moving pictures. */
export const VideoPalette = {
  background: '#000000',
  surface: '#161823',
  accent: '#FE2C55',
  accentPressed: '#E0244A',
  cyan: '#25F4EE',
  text: '#FFFFFF',
  textSecondary: 'rgba(255,255,255,0.75)',
  textTertiary: 'rgba(255,255,255,0.5)',
  scrim: 'rgba(0,0,0,0.35)',
  scrimStrong: 'rgba(0,0,0,0.55)',
  chip: 'rgba(0,0,0,0.4)',
  glass: 'rgba(255,255,255,0.15)',
  radius: { sm: 6, md: 10, lg: 16, pill: 999 },
  space: { xs: 4, sm: 8, md: 12, lg: 16, xl: 20 },
  textShadow: { textShadowColor: 'rgba(0,0,0,0.6)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 3 },
  font: {
    name: { fontSize: 15, fontWeight: '700', color: '#FFFFFF' },
    body: { fontSize: 14, fontWeight: '400', color: '#FFFFFF', lineHeight: 19 },
    meta: { fontSize: 12, fontWeight: '500', color: 'rgba(255,255,255,0.75)' },
    railCount: { fontSize: 12, fontWeight: '600', color: '#FFFFFF' },
  },
  rail: { icon: 30, gap: 20, right: 10, labelGap: 4 },
} as const;
