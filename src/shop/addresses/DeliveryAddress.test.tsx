import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openApp, press, type } from '#tests/app';
import { pressWhenFree, see, tap } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;

test('an address whose first save fails keeps its texts, and is then listed and deleted', async () => {
  const { _id } = await signIn('hessa@plendi.example');
  await openApp('DeliveryAddress');
  await press('Add New Address');
  await press('Confirm Location');
  await press('Work');
  await type('Apartment / House Number', '21B');
  world.answerNext('/apis/auth/update-address', { status: 0 });
  await press('Save');
  await see("Couldn't save this address");
  await pressWhenFree('Save');
  await see('21B');
  expect(screen.queryByText('Confirm Location')).toBeNull();
  expect(world.person(_id)!.address).toMatchObject([
    { name: 'Work', houseNumber: '21B', latitude: 25.2048, longitude: 55.2708 },
  ]);

  await tap('Delete');
  await see('No Delivery Address');
});
