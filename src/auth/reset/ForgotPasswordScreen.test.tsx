/*
 * Walks through the whole password reset against the test server: a wrong code, a step back, the
 * right code, and then the login page with the address filled in.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { currentScreen, freshPhone, openApp, press, type } from '#tests/app';
import { server } from '#tests/server';

afterEach(freshPhone);

test('a forgotten password is replaced, after a wrong code too', async () => {
  const { world } = server;
  await openApp('AuthScreen', { identifier: 'layla@plendi.example' });
  await type('Password', 'forgotten');
  await press('Forgot password?');
  await press('Continue');
  // The dash is dropped and the sixth digit opens the password step, so no press is needed before
  // the new password is typed.
  await type('Code', '000-000');
  await type('New password', 'another1');
  // The phone's own back control leads to the step before, as the arrow does.
  act(() => navigationRef.goBack());
  expect(await screen.findByText('Enter the code')).toBeTruthy();
  // The first press leaves the code step, where the code is still filled in; the second sends code
  // and password together.
  await press('Continue');
  await press('Continue');

  expect(await screen.findByText('That code is not right. Check it and try again.')).toBeTruthy();
  await type('Code', world.sentCodes.at(-1)!.code);
  // What was chosen before the code turned out wrong is still there.
  await press('Continue');
  await press('Log in');
  await waitFor(() => expect(currentScreen()).toBe('AuthScreen'));
  expect(await screen.findByDisplayValue('layla@plendi.example')).toBeTruthy();
  expect(screen.queryByDisplayValue('forgotten')).toBeNull();
  expect(world.findByLogin('layla@plendi.example')?.password).toBe('another1');
});
