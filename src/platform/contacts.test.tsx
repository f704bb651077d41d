import { expect, test } from 'vitest';
import { setAddressBook } from '#tests/addressBook';
import { server } from '#tests/server';
import { contacts } from './contacts';
import { permissions } from './permissions';

const sam = { name: 'Sam', number: '+971500000001', email: '' };

test('a new device knows people with and without an account', async () => {
  const accounts = new Set(server.world.people.map(({ mobileno }) => mobileno.slice(-9)));
  const numbers = (await contacts.all()).flatMap((contact) => contact.numbers);
  const known = numbers.filter((number) => accounts.has(number.replace(/\D/g, '').slice(-9)));
  expect(known.length).toBeGreaterThan(10);
  expect(known.length).toBeLessThan(numbers.length);
});

test('the address book takes a contact, unless that is refused', async () => {
  await setAddressBook({ contacts: [] });
  await contacts.add(sam);
  await setAddressBook({ refused: ['writeContacts'] });
  expect([await permissions.request('contacts'), await permissions.request('writeContacts')]).toEqual([true, false]);
  await expect(contacts.add(sam)).rejects.toThrow();
  expect(await contacts.all()).toEqual([{ name: 'Sam', numbers: [sam.number] }]);
});
