import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CallingCodePicker } from './CallingCodePicker';
import { fullNumber, UAE } from './country';

test.each(['pakis', '+92'])('a country is found by "%s" and chosen', async (search) => {
  const onChange = vi.fn();
  render(<CallingCodePicker value={UAE} onChange={onChange} />);
  fireEvent.click(screen.getByLabelText('Country: +971'));
  await screen.findByText(/🇦🇪 United Arab Emirates/);
  fireEvent.change(screen.getByPlaceholderText('Search'), { target: { value: search } });
  fireEvent.click(await screen.findByText(/Pakistan/));
  expect(onChange).toHaveBeenCalledWith({ code: 'PK', callingCode: '92' });
  expect(screen.queryByPlaceholderText('Search')).toBeNull();
});

test.each([
  [' 0501234567', '+971501234567'],
  ['501234567', '+971501234567'],
  ['+9613555019', '+9613555019'],
  [' ', ''],
])('"%s" behind +971 is "%s"', (typed, number) => {
  expect(fullNumber(UAE, typed)).toBe(number);
});
