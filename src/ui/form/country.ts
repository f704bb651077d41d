import { latinDigits } from '#/core/digits';
import { asUaeMobile, dialled } from '#/core/mobileNumber';

export interface Country {
  /** Like "AE". */
  code: string;
  /** Like "971". */
  callingCode: string;
}

export const UAE: Country = { code: 'AE', callingCode: '971' };

/** The emoji. */
export const flagOf = (code: string) =>
  code.replace(/./g, (letter) => String.fromCodePoint(0x1f1a5 + letter.charCodeAt(0)));

/**
 * A typed number behind its calling code, without its leading zero. One that has its own, behind "+" or "00", or is empty
 * keeps its form, and so do landlines and short numbers of the Emirates.
 */
export function fullNumber({ callingCode }: Country, typed: string) {
  // What is copied may begin with a mark for its direction.
  const number = latinDigits(typed)
    .replace(/\p{Cf}/gu, '')
    .trim()
    .replace(/^00/, '+');
  if (callingCode === UAE.callingCode) return asUaeMobile(dialled(number)) ?? number;
  return !number || number.startsWith('+') ? number : `+${callingCode}${number.replace(/^0/, '')}`;
}
