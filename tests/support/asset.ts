/** For packages that `require` their fonts, and so get this module as a whole. */
export const uri = 'asset';

/** Any picture, font or sound that a tested file imports. */
export default { uri };
