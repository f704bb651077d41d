/** Any picture, font or sound that a tested file imports. */
export default { uri: 'asset' };
