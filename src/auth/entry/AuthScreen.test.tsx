import { fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { PASSWORD } from '../../../localserver/people';
import { currentScreen, freshPhone, openApp, press, type } from '../../../test/app';
import { server } from '../../../test/server';

const { calls } = server.world;

afterEach(freshPhone);

test('a wrong password is explained, and both fields keep what was typed', async () => {
  await openApp('AuthScreen');
  await type('Email or mobile number', ' Layla@Plendi.example ');
  const field = await type('Password', 'wrong one');
  fireEvent.keyDown(field, { key: 'Enter' });

  expect(await screen.findByText('The email, mobile number or password you entered is incorrect.')).toBeTruthy();
  expect(calls.at(-1)).toMatchObject({ path: '/apis/auth/login', body: { email: 'layla@plendi.example' } });
  expect(screen.getByDisplayValue('Layla@Plendi.example')).toBeTruthy();
  expect(screen.getByDisplayValue('wrong one')).toBeTruthy();
  expect(calls.some((call) => call.path === '/apis/auth/refresh-token')).toBe(false);
});

test('a mobile number typed with blanks is sent in the form of the server', async () => {
  await openApp('AuthScreen');
  await type('Email or mobile number', '050 123 4567');
  await type('Password', PASSWORD);
  await press('Log in');

  await waitFor(() => expect(currentScreen()).toBe('HomeDodovu'));
  expect(calls.find((call) => call.path === '/apis/auth/login' && call.status === 200)?.body).toMatchObject({ email: '+971501234567' });
});
