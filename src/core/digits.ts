// Where the digits of Arabic, Persian, Hindi and Bengali keyboards begin.
const zeros = [0x660, 0x6f0, 0x966, 0x9e6];

/** The same text with its digits as 0 to 9, whatever keyboard they were typed on. */
export const latinDigits = (text: string) =>
  // Only those: thousands of numbers are searched at every key, and a phone is slow at asking for any digit there is.
  text.replace(/[\u0660-\u0669\u06f0-\u06f9\u0966-\u096f\u09e6-\u09ef]/g, (digit) => {
    const code = digit.charCodeAt(0);
    return String(code - zeros.find((zero) => code < zero + 10)!);
  });

/** Only the digits of a text. */
export const plainDigits = (text: string) => latinDigits(text).replace(/\D/g, '');

/** Elsewhere a comma only groups the digits. */
const writesDecimalComma = () => (0.5).toLocaleString().includes(',');

/** A typed number in the digits and with the point that `Number` reads, whatever the phone and its keyboard. */
export const latinNumber = (typed: string) => latinDigits(typed).replace(writesDecimalComma() ? /[٫,]/g : /٫/g, '.');

/**
 * What a field keeps of a typed amount, commas too: only at the end it is known which one is the decimal point. Where one
 * never is, it goes with the third digit behind it, or backspace would make "1,250" a price of 1.25.
 */
export function amountText(typed: string) {
  const text = latinDigits(typed)
    .replace(/٫/g, '.')
    .replace(/[^\d.,]/g, '');
  return writesDecimalComma() ? text : text.replace(/,(?=\d{3})/g, '');
}
