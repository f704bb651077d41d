import { latinDigits, plainDigits } from '#/core/digits';
import { countries } from '#/ui/form/callingCode/countries';
import { type Country, fullNumber, UAE } from '#/ui/form/country';
import type { ListingAd } from '../records';

/** A number as ads store it: the calling code in place of the leading 0, digits only. Empty when none was typed. */
export function joinNumber(dialling: Country, typed: string) {
  const digits = plainDigits(typed);
  if (!digits || !dialling.callingCode) return digits;
  return plainDigits(fullNumber(dialling, latinDigits(typed).replace(/^\s*00/, '+')));
}

/** Of the countries that share a code, those whose flag people expect beside it. */
const foremost = ['US', 'RU', 'GB', 'AU', 'NO', 'FI', 'MA'];

function countryOf(stored: string): Country | undefined {
  const digits = plainDigits(stored);
  if (!stored.includes('+') && (digits.length < 10 || digits.startsWith('0'))) return undefined;
  const rows = countries.filter(([, callingCode]) => digits.startsWith(callingCode));
  const row = rows.find(([code]) => foremost.includes(code)) ?? rows[0];
  return row && { code: row[0], callingCode: row[1] };
}

/** Undoes `joinNumber`. The two numbers share one code: a second one from elsewhere keeps its own, behind a "+". */
export function splitNumbers({ phoneNo, whatsapp, phonecode }: Pick<ListingAd, 'phoneNo' | 'whatsapp' | 'phonecode'>) {
  const dialling = countryOf(phoneNo || whatsapp) ?? { ...UAE, callingCode: plainDigits(phonecode) || UAE.callingCode };
  const split = (stored: string) => {
    const code = countryOf(stored)?.callingCode;
    if (!code) return stored;
    return code === dialling.callingCode ? plainDigits(stored).slice(code.length) : `+${plainDigits(stored)}`;
  };
  return { dialling, phoneNo: split(phoneNo), whatsapp: split(whatsapp) };
}
