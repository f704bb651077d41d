import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { addressesAt } from '#/core/places';
import { queryClient } from '#/core/query';
import { UserProvider } from '#/core/session/UserProvider';
import { type } from '#tests/app';
import { see, tap } from '#tests/see';
import { server } from '#tests/server';
import { PlacePicker } from './PlacePicker';

test('a place is found within the country, also after the service has refused, and is confirmed with its point', async () => {
  const onConfirm = vi.fn();
  const start = { latitude: 25.2, longitude: 55.27, address: 'Downtown' };
  render(
    <SafeAreaProvider>
      <QueryClientProvider client={queryClient}>
        <UserProvider>
          <PlacePicker start={start} span={0.01} country="ae" onBack={() => {}} onConfirm={onConfirm} />
        </UserProvider>
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
  await type('Search location...', 'riyadh');
  await see('No results');

  server.world.answerNext('/maps/api/place/autocomplete/json', { status: 200, body: { status: 'REQUEST_DENIED' } });
  await type('Search location...', 'majaz');
  await tap('Try again');
  const address = 'Al Majaz - Sharjah - United Arab Emirates';
  fireEvent.click(await screen.findByText(address));
  await tap('Confirm Location');
  expect(onConfirm).toHaveBeenCalledWith({
    latitude: expect.closeTo(25.3239),
    longitude: expect.closeTo(55.3847),
    address,
  });
  expect((await addressesAt(onConfirm.mock.calls[0][0]))[1]).toBe(address);
});
