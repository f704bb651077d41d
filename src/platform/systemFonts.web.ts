import type { TextStyle } from 'react-native';
import type { SystemFont, systemFont as phone } from './systemFonts';

// For Apple's systems, Windows and Linux. The last often has no handwriting, so those two lean.
const fonts: Record<SystemFont, TextStyle> = {
  'sans-serif': { fontFamily: 'sans-serif' },
  'sans-serif-condensed': {
    fontFamily: '"Avenir Next Condensed", "Arial Narrow", "DejaVu Sans Condensed", sans-serif-condensed, sans-serif',
  },
  'sans-serif-light': {
    fontFamily: '"Helvetica Neue", "Segoe UI", "DejaVu Sans Light", sans-serif',
    fontWeight: '200',
  },
  'sans-serif-black': { fontFamily: '"Arial Black", "DejaVu Sans", sans-serif' },
  serif: { fontFamily: 'Georgia, serif' },
  monospace: { fontFamily: '"Courier New", monospace' },
  cursive: { fontFamily: '"Snell Roundhand", "Segoe Script", "Noto Serif", cursive', fontStyle: 'italic' },
  casual: { fontFamily: '"Chalkboard SE", "Comic Sans MS", casual, sans-serif', fontStyle: 'italic' },
};

export const systemFont: typeof phone = (family) => fonts[family];
