import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CallingCodePicker } from './CallingCodePicker';
import { fullNumber, UAE } from './country';

test.each([
  ['pakis', 'PK', '92'],
  ['+92', 'PK', '92'],
  ['٩٢', 'PK', '92'],
  ['ksa', 'SA', '966'],
])('a country is found by "%s" and chosen', async (search, code, callingCode) => {
  const onChange = vi.fn();
  render(<CallingCodePicker value={UAE} onChange={onChange} />);
  fireEvent.click(screen.getByLabelText('Country: +971'));
  await screen.findByText(/🇦🇪 United Arab Emirates/);
  fireEvent.change(screen.getByPlaceholderText('Search'), { target: { value: search } });
  fireEvent.click(await screen.findByText(/Pakistan|Saudi Arabia/));
  expect(onChange).toHaveBeenCalledWith({ code, callingCode });
  expect(screen.queryByPlaceholderText('Search')).toBeNull();
});

test.each([
  ['971', ' 050 123 4567', '+971501234567'],
  ['971', '971501234567', '+971501234567'],
  ['971', '+971 (0)50 123 4567', '+971501234567'],
  ['971', '+9613555019', '+9613555019'],
  ['971', '04 123 4567', '04 123 4567'],
  ['971', ' ', ''],
  ['966', '0501234567', '+966501234567'],
  ['966', '٠٥٠١٢٣٤٥٦٧', '+966501234567'],
  ['966', '\u202a+44 20 7946 0958\u202c', '+44 20 7946 0958'],
  ['966', '0044 20 7946 0958', '+44 20 7946 0958'],
  ['966', ' ', ''],
])('behind +%s "%s" is "%s"', (callingCode, typed, number) => {
  expect(fullNumber({ ...UAE, callingCode }, typed)).toBe(number);
});
