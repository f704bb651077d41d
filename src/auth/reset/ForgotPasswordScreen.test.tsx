import { screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { currentScreen, freshPhone, openApp, press, type } from '../../../test/app';
import { server } from '../../../test/server';

afterEach(freshPhone);

test('a forgotten password is replaced, after a wrong code too', async () => {
  const { world } = server;
  await openApp('ForgotPasswordScreen', { email: 'layla@plendi.example' });
  await press('Continue');
  await type('Code', '000-000');
  await type('New password', 'another1');
  await press('Continue');

  expect(await screen.findByText('That code is not right. Check it and try again.')).toBeTruthy();
  await type('Code', world.sentCodes.at(-1)!.code);
  // What was chosen before the code turned out wrong is still there.
  await press('Continue');
  await press('Log in');
  await waitFor(() => expect(currentScreen()).toBe('AuthScreen'));
  expect(await screen.findByDisplayValue('layla@plendi.example')).toBeTruthy();
  expect(world.findByLogin('layla@plendi.example')?.password).toBe('another1');
});
