import { expect, test } from 'vitest';
import { contactRows, searchContacts } from './contactRows';

const rows = contactRows([
  { name: 'mariam Saeed', numbers: ['+971 50 123 4567', '(04) 555-0100'] },
  { name: 'No number', numbers: [] },
  { name: '', numbers: ['050\u00a0999'] },
]);

test.each([
  ['', ['+971501234567', '(04)555-0100', '050999']],
  ['RIAM', ['+971501234567', '(04)555-0100']],
  ['0999', ['050999']],
  ['٠٩٩٩', ['050999']],
  ['50 123', []],
])('"%s" finds %j', (query, numbers) => {
  expect(searchContacts(rows, query).map((row) => row.number)).toEqual(numbers);
});
