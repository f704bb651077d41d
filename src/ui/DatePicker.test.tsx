import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { DatePicker } from './DatePicker';

test.each(['2031-05-01', '1899-12-31', ''])('"%s" in the field can\'t be confirmed', async (day) => {
  const onPick = vi.fn();
  const limits = { minimum: new Date(1900, 0, 1), maximum: new Date(2026, 0, 1) };
  render(
    <DatePicker visible title="Day" value={new Date(2001, 0, 1)} {...limits} onPick={onPick} onClose={() => {}} />,
  );
  const field = await screen.findByLabelText('Day', { selector: 'input' });

  fireEvent.change(field, { target: { value: day } });
  fireEvent.click(screen.getByText('Confirm'));
  expect(onPick).not.toHaveBeenCalled();

  fireEvent.change(field, { target: { value: '2026-01-01' } });
  fireEvent.click(screen.getByText('Confirm'));
  expect(onPick).toHaveBeenCalledWith(new Date(2026, 0, 1));
});
