/** The stickers of the editors by file name. `tools/make-media.ts` draws them. */
export const stickers = [
  'heart',
  'yalla',
  'karak',
  'sun',
  'habibi',
  'palm',
  'lantern',
  'wow',
  'balloon',
  'sparkles',
  'crown',
  'rose',
];
