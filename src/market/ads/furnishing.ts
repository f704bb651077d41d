/** Answers say it as a yes or no, also spelled out, or in words of their own. */
export function furnishing(isFurnished: boolean | string | undefined) {
  const said = String(isFurnished ?? '');
  if (/^(true|yes)$/i.test(said)) return 'Furnished';
  return /^(false|no)$/i.test(said) ? 'Unfurnished' : said;
}
