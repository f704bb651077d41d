/**
 * Arabic counts in forms: for two, for three to ten, for eleven to ninety-nine, and for full hundreds; where the last two
 * are alike, the third serves both. What is no plain number ("1.2K") counts as hundreds.
 */
export function countForm(forms: string[], count: string | number) {
  const number = Number(String(count).replaceAll(',', ''));
  const rest = number % 100;
  const form = number === 2 ? 0 : rest >= 3 && rest <= 10 ? 1 : rest > 10 ? 2 : 3;
  return forms[Math.min(form, forms.length - 1)];
}
