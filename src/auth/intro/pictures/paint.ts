/** The colours that all drawings share. They stand on white and on a dark page alike. */
export const paint = {
  blue: '#0866FF',
  deep: '#0A47B8',
  navy: '#14254D',
  sky: '#7FB2FF',
  pale: '#DCE9FF',
  white: '#FFFFFF',
  coral: '#FF6B6B',
  yellow: '#FFC53D',
  amber: '#F59F0A',
  mint: '#2CC9A5',
} as const;
