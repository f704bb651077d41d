/*
 * Drives the sign-in screen of the opened app against the local server, and checks what the screen
 * shows as well as what the server logged. Text is typed and buttons are pressed as a user would;
 * where timing matters, a test holds back one of the server's answers, acts in the meantime and
 * then releases it. The tests share one server, and `freshPhone` runs after each of them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { device } from '#/platform/device';
import { PASSWORD } from '../../../localserver/core/people';
import { currentScreen, freshPhone, openApp, press, type } from '#tests/app';
import { tap } from '#tests/see';
import { server } from '#tests/server';

/**
 * This is the log itself, not a copy, so the checks see new calls as long as the world goes on
 * adding to the same array.
 */
const { calls } = server.world;

afterEach(freshPhone);

test('a wrong password is explained, and both fields keep what was typed', async () => {
  await openApp('AuthScreen');
  // Capitals and outer blanks are typed on purpose: the request has to carry the address trimmed
  // and in small letters, while the field keeps its capitals.
  await type('Email or mobile number', ' Layla@Plendi.example ');
  const field = await type('Password', 'wrong one');
  fireEvent.keyDown(field, { key: 'Enter' });

  expect(await screen.findByText('The email, mobile number or password you entered is incorrect.')).toBeTruthy();
  expect(calls.find((call) => call.path === '/apis/auth/login')?.body).toMatchObject({ email: 'layla@plendi.example' });
  // Testing Library trims a field's value before it compares, so this matches with or without the
  // outer blanks.
  expect(screen.getByDisplayValue('Layla@Plendi.example')).toBeTruthy();
  expect(screen.getByDisplayValue('wrong one')).toBeTruthy();
  // A refused password says nothing about a session, so it mustn't set off an attempt to renew
  // one.
  expect(calls.some((call) => call.path === '/apis/auth/refresh-token')).toBe(false);
});

test('a mobile number typed with blanks is sent in the form of the server', async () => {
  await openApp('AuthScreen');
  await type('Email or mobile number', '050 123 4567');
  await type('Password', PASSWORD);
  await press('Log in');

  await waitFor(() => expect(currentScreen()).toBe('HomeDodovu'));
  // The blanks go, and +971 takes the place of the leading 0. The number travels in `email`, the
  // field used for either kind of login.
  expect(calls.find((call) => call.path === '/apis/auth/login' && call.status === 200)?.body).toMatchObject({
    email: '+971501234567',
  });
});

test.each([
  ['password', '/apis/auth/login'],
  ['code', '/apis/auth/verify_mobile'],
])('whoever goes back before their %s is accepted gets home all the same', async (way, path) => {
  await openApp('AuthScreen');
  // Set before anything is submitted, so that the answer is sure to be outstanding when the user
  // goes back.
  const release = server.world.hold(path);
  if (way === 'password') {
    act(() => navigationRef.navigate('StepFive', { email: 'layla@plendi.example' }));
    fireEvent.keyDown(await type('Password', PASSWORD), { key: 'Enter' });
  } else {
    await type('Email or mobile number', '050 123 4567');
    await press('Log in with a code instead');
    await press('Next');
    await waitFor(() => expect(currentScreen()).toBe('OtpScreen'));
    await type('Confirmation code', server.world.sentCodes.at(-1)!.code);
  }
  // The hold is used up once the request has arrived. Going back any sooner could leave the screen
  // before anything was sent, and the test would prove nothing.
  await waitFor(() => expect(server.world.switches).toEqual([]));
  act(() => navigationRef.goBack());
  release();
  await waitFor(() => expect(currentScreen()).toBe('HomeDodovu'));
});

test('what happens in Google’s window decides', async () => {
  // Tells the server how this device's next Google sign-in ends, and only then presses the button.
  // Each press needs an outcome set beforehand, which is why the two steps are kept together.
  const next = async (outcome: string) => {
    const body = JSON.stringify({ device: await device.id(), outcome, email: 'noura@plendi.example' });
    await fetch(`${server.url}/test/google`, { method: 'POST', headers: { 'content-type': 'application/json' }, body });
    await press('Sign in with Google');
  };
  await openApp('AuthScreen');
  await next('cancelled');
  expect(await screen.findByText('Google sign-in was cancelled. You can try again when ready.')).toBeTruthy();
  await next('refused');
  expect(await screen.findByText('Google could not confirm who you are')).toBeTruthy();
  // Here Google accepts and the login call after it fails, so the message has to come from that
  // second step.
  server.world.answerNext('/apis/auth/google-login', {
    status: 500,
    body: {},
  });
  await next('accepted');
  expect(await screen.findByText('Could not sign in with Google. Please try again.')).toBeTruthy();
  expect(currentScreen()).toBe('AuthScreen');

  // This account has a second step, here as after a password.
  await next('accepted');
  await type('Authentication or recovery code', '000000');
  await press('Verify and log in');
  expect(await screen.findByText('That code is not right (4 attempts left)')).toBeTruthy();
  await press('Start sign-in again');
  await next('accepted');
  // Fetched right before it is typed, because an authenticator's code holds only for a short time.
  const { code } = await (await fetch(`${server.url}/test/authenticator?user=noura@plendi.example`)).json();
  // The blanks around the code check that a carelessly pasted one is accepted too.
  await type('Authentication or recovery code', ` ${code} `);
  await press('Verify and log in');
  await waitFor(() => expect(currentScreen()).toBe('HomeDodovu'));
});

test('a language that arrives after its sheet was closed comes by itself, and leaves what was typed', async () => {
  await openApp('AuthScreen');
  await type('Email or mobile number', 'layla@plendi.example');
  // Holding the file back lets the sheet be closed, and the password be typed, before the French
  // texts arrive.
  const release = server.world.hold('/i18n/fr.json');
  await tap('Language: English');
  await type('Search languages', 'french');
  await press('Français');
  await press('Done');
  await type('Password', PASSWORD);
  release();

  await screen.findByText('Se connecter');
  // If the new language built the form afresh, its state would be lost and both fields would be
  // empty.
  for (const typed of ['layla@plendi.example', PASSWORD]) expect(screen.getByDisplayValue(typed)).toBeTruthy();
});
