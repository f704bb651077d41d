import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { contacts } from '#/platform/contacts';
import { type } from '#tests/app';
import { tap } from '#tests/see';
import { AddContactModal } from './AddContactModal';

test.each([
  ['+971', '4 123 4567', '+97141234567'],
  ['+971', '٤١٢٣٤٥٦٧', '+97141234567'],
  ['+971', '04 123 4567', '04 123 4567'],
  ['+971', '800 4357', '800 4357'],
  ['+971', '+4 123 4567', '+4 123 4567'],
  ['+971', '50 123 4567', '+971501234567'],
  ['+1', '050 123 4567', '+971501234567'],
  ['+1', '04 123 4567', '04 123 4567'],
  ['+1', '00971 50 123 4567', '+971501234567'],
  ['+1', '2125550100', '+12125550100'],
])('behind %s "%s" is added as "%s"', async (code, typed, number) => {
  let closed = false;
  render(<AddContactModal onClose={() => (closed = true)} />);
  if (code !== '+1') {
    await tap('Country: +1');
    await type('Search', code);
    fireEvent.click(await screen.findByText(/United Arab Emirates/));
  }
  await type('Full Name', 'Clinic');
  await type('Phone Number', typed);
  await tap('Add');
  await waitFor(() => expect(closed).toBe(true));
  expect((await contacts.all()).at(-1)?.numbers).toEqual([number]);
});
