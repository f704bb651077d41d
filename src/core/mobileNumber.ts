import { latinDigits } from './digits';

/** A mobile number of the Emirates, however it was typed or pasted, as "+971" and nine digits; nothing when it isn't one. */
export function asUaeMobile(text = '') {
  const local = /^(?:\+971|971|00971|0)?(5\d{8})$/.exec(latinDigits(text).replace(/[\s()\p{Cf}-]/gu, ''))?.[1];
  return local && `+971${local}`;
}

/** The digits of a number, whatever it was written with, and its "+", for which "00" may stand. */
export const dialled = (written: string) =>
  latinDigits(written)
    // This zero is for calls at home, as is any behind the Emirates' code.
    .replace(/(\d[\s-]*)\(0\)/, '$1')
    .replace(/[^\d+]/g, '')
    .replace(/^00/, '+')
    .replace(/^(\+?971)0/, '$1');
