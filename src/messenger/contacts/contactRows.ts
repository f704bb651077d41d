import { latinDigits } from '#/core/digits';
import { foldedNameOf, foldName } from '#/core/fold';
import type { PhoneContact } from '#/platform/contacts';

/** One number of one contact in the phone's address book. */
export interface PhoneContactRow {
  /** Empty when the contact has none. */
  name: string;
  /** Without blanks, otherwise as the user wrote it. */
  number: string;
  /** The address of its picture on this device. */
  thumbnailPath?: string;
}

export const contactRows = (all: PhoneContact[]): PhoneContactRow[] =>
  all.flatMap(({ name, numbers, thumbnail }) =>
    numbers.map((number) => ({ name, number: number.replace(/\s/g, ''), thumbnailPath: thumbnail })),
  );

export function searchContacts(rows: PhoneContactRow[], query: string) {
  const wanted = foldName(query);
  const digits = latinDigits(query);
  return rows.filter((row) => foldedNameOf(row).includes(wanted) || latinDigits(row.number).includes(digits));
}

/** The same number may stand under several contacts. */
export const contactKey = ({ number }: PhoneContactRow, index: number) => `${number}-${index}`;
