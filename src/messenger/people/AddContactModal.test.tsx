import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { contacts } from '#/platform/contacts';
import { type } from '#tests/app';
import { tap } from '#tests/see';
import { AddContactModal } from './AddContactModal';

test.each([
  ['4 123 4567', '+97141234567'],
  ['٤١٢٣٤٥٦٧', '+97141234567'],
  ['04 123 4567', '04 123 4567'],
  ['800 4357', '800 4357'],
  ['+4 123 4567', '+4 123 4567'],
  ['50 123 4567', '+971501234567'],
])('behind +971 %s is added as %s', async (typed, number) => {
  let closed = false;
  render(<AddContactModal onClose={() => (closed = true)} />);
  await tap('Country: +1');
  await type('Search', 'emirates');
  fireEvent.click(await screen.findByText(/United Arab Emirates/));
  await type('Full Name', 'Clinic');
  await type('Phone Number', typed);
  await tap('Add');
  await waitFor(() => expect(closed).toBe(true));
  expect((await contacts.all()).at(-1)?.numbers).toEqual([number]);
});
