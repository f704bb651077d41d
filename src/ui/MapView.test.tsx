import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { MapView } from './MapView';

const place = { latitude: 25.2048, longitude: 55.2708 };

test('a marker tells its title when pressed; on a still map it is no button', () => {
  const map = { center: place, span: 0.01, marker: { ...place, title: 'Downtown' } };
  const { rerender } = render(<MapView {...map} showsUser />);
  expect(screen.queryByText('Downtown')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Downtown' }));
  screen.getByText('Downtown');
  rerender(<MapView {...map} still />);
  expect(screen.queryByRole('button')).toBeNull();
});
