import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { addressesAt, type PickedPlace } from '#/core/places';
import { queryClient } from '#/core/query';
import { UserProvider } from '#/core/session/UserProvider';
import { type } from '#tests/app';
import { see, tap } from '#tests/see';
import { server } from '#tests/server';
import { PlacePicker } from './PlacePicker';

const start = { latitude: 25.2, longitude: 55.27, address: 'Downtown' };

function pickPlace(props: Partial<ComponentProps<typeof PlacePicker>>) {
  const onConfirm = vi.fn<(place: PickedPlace) => void>();
  render(
    <SafeAreaProvider>
      <QueryClientProvider client={queryClient}>
        <UserProvider>
          <PlacePicker start={start} span={0.01} onBack={() => {}} onConfirm={onConfirm} {...props} />
        </UserProvider>
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
  return async () => {
    await tap('Confirm Location');
    await waitFor(() => expect(onConfirm).toHaveBeenCalled());
    const [[place]] = onConfirm.mock.calls.splice(0);
    return place;
  };
}

test('a place is found within the country, also after the service has refused, and is confirmed with its point', async () => {
  const confirmed = pickPlace({ country: 'ae' });
  await type('Search location...', 'riyadh');
  await see('No results');

  server.world.answerNext('/maps/api/place/autocomplete/json', { status: 200, body: { status: 'REQUEST_DENIED' } });
  await type('Search location...', 'majaz');
  await tap('Try again');
  const address = 'Al Majaz - Sharjah - United Arab Emirates';
  fireEvent.click(await screen.findByText(address));
  const place = await confirmed();
  expect(place).toEqual({ latitude: expect.closeTo(25.3239), longitude: expect.closeTo(55.3847), address });
  expect((await addressesAt(place))[1]).toBe(address);
});

test('the address of the phone’s position goes with the pin, that of a searched place stays', async () => {
  const confirmed = pickPlace({ followsPin: true });
  const move = () => fireEvent.doubleClick(screen.getByLabelText('Map'), { clientX: 200, clientY: 100 });
  expect(await confirmed()).toEqual(start);
  move();
  await waitFor(() => expect(screen.queryByText('Downtown')).toBeNull());
  const moved = await confirmed();
  expect(moved.address).toBe((await addressesAt(moved))[0]);

  await type('Search location...', 'majaz');
  const address = 'Al Majaz - Sharjah - United Arab Emirates';
  fireEvent.click(await screen.findByText(address));
  const found = await confirmed();
  // Not before the map has glided there.
  const latitude = () => (move(), confirmed().then((place) => place.latitude));
  await expect.poll(latitude, { interval: 600 }).not.toBeCloseTo(found.latitude, 4);
  expect((await confirmed()).address).toBe(address);
});
