export interface Card {
  number: string;
  expiry: string;
  code: string;
}

/** Arabic keyboards have digits of their own. */
export const digitsOf = (text: string) =>
  text.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16)).replace(/\D/g, '');

/** Each field as it is shown while it is typed. */
export const shown: Record<keyof Card, (text: string) => string> = {
  number: (text) =>
    digitsOf(text)
      .slice(0, 16)
      .replace(/\d{4}(?=\d)/g, '$& '),
  expiry: (text) =>
    digitsOf(text)
      .replace(/^[2-9]/, '0$&')
      .slice(0, 4)
      .replace(/^\d\d(?=\d)/, '$&/'),
  code: (text) => digitsOf(text).slice(0, 4),
};

function checksOut(digits: string) {
  const weighed = [...digits].reverse().map((digit, index) => Number(digit) * (1 + (index % 2)));
  return weighed.reduce((sum, value) => sum + (value > 9 ? value - 9 : value), 0) % 10 === 0;
}

/** What is wrong with it, in words for the user. */
export function faultOf({ number, expiry, code }: Card, now: Date) {
  const digits = digitsOf(number);
  if (digits.length < 15 || !checksOut(digits)) return 'Check the card number.';
  const [month, year] = expiry.split('/').map(Number);
  if (!(month >= 1 && month <= 12 && new Date(2000 + year, month) > now)) return 'Check the expiry date.';
  return code.length < 3 ? 'Check the security code.' : undefined;
}
