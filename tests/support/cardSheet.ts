import { fireEvent, screen, within } from '@testing-library/react';
import { GOOD_CARD } from '../../localserver/core/payments';

/** Waits for the card sheet, types a card into it and pays, or saves the card. */
export async function enterCard(number = GOOD_CARD) {
  const field = await screen.findByLabelText('Card number');
  const sheet = within(field.closest<HTMLElement>('[aria-modal]')!);
  for (const [label, value] of Object.entries({ 'Card number': number, 'Expiry date': '1299', 'Security code': '123' }))
    fireEvent.change(sheet.getByLabelText(label), { target: { value } });
  fireEvent.click(sheet.getByText(/^(Pay|Save card)$/));
}

export async function closeCardSheet() {
  const field = await screen.findByLabelText('Card number');
  fireEvent.click(within(field.closest<HTMLElement>('[aria-modal]')!).getByText('Close'));
}
