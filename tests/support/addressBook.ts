import type { PhoneContact } from '#/platform/contacts';
import { device } from '#/platform/device';
import { server } from './server';

/** Fills this device's address book, or says what its user has refused. What isn't given stays as it is. */
export async function setAddressBook(book: { contacts?: PhoneContact[]; refused?: ('contacts' | 'writeContacts')[] }) {
  await fetch(`${server.url}/test/contacts`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ ...book, device: await device.id() }),
  });
}
