import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { Picker } from './Picker';

const options = Array.from({ length: 249 }, (_, index) => ({ value: `c${index}`, label: `Country ${index}` }));

function Form() {
  const [value, setValue] = useState('Atlantis');
  return <Picker label="Country" options={options} value={value} onChange={setValue} />;
}

test('a stored value shows though the list lacks it; a long list draws few rows and is searched', async () => {
  render(<Form />);
  fireEvent.click(screen.getByLabelText('Country: Atlantis'));
  expect((await screen.findAllByRole('radio')).length).toBeLessThan(50);
  fireEvent.change(screen.getByLabelText('Search'), { target: { value: ' TRY 248' } });
  fireEvent.click(await screen.findByText('Country 248'));
  await screen.findByLabelText('Country: Country 248');
  expect(screen.queryByRole('radio')).toBeNull();
});
