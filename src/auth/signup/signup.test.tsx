import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import { afterEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { storage } from '#/core/storage';
import { currentScreen, freshPhone, openApp, press, type } from '#tests/app';
import { server } from '#tests/server';

const { world } = server;
const sentCode = () => world.sentCodes.at(-1)!.code;
const arrive = (route: string) => waitFor(() => expect(currentScreen()).toBe(route));

afterEach(freshPhone);

/** Fills in the last three steps, which both ways of signing up share. A `lost` answer never reaches the phone. */
async function giveDetails(name: string, lost?: 'lost') {
  await type('Password', 'Secret12!');
  await press('Next');
  await arrive('StepThree');
  await type('Full name', `  ${name.replace(' ', '   ')} `);
  await press('Next');
  await arrive('StepFour');
  fireEvent.click(await screen.findByRole('button', { name: 'Birthday' }));
  await type("What's your birthday?", '1999-02-07');
  await press('Confirm');
  expect(await screen.findByRole('button', { name: /: 7 February 1999$/ })).toBeTruthy();
  if (lost) {
    world.answerNext('/apis/auth/update_dateofbirth', { status: 0, afterwards: true });
    await press('Sign up');
    await screen.findByText('Check your connection and try again.');
  }
  // Whoever came by mobile number is signed in, and the access token runs out while they choose.
  for (const session of world.sessions) session.renewals += 1;
  await press('Sign up');
  await arrive('YourInterestScreen');
  expect(navigationRef.getRootState()?.routes).toHaveLength(1);
  expect(JSON.parse((await storage.get('userdata'))!)).toMatchObject({ name, dateofbirth: '1999-02-07' });
  expect(await Promise.all(['tempemail', 'tempname', 'regtype', 'emailProof'].map(storage.get))).toEqual([
    null,
    null,
    null,
    null,
  ]);
}

test('somebody signs up with an e-mail address and picks what interests them', async () => {
  await openApp('StepOne');
  await type('Email', ' Maryam@Plendi.example ');
  await press('Next');
  await arrive('ConfirmEmail');
  // The way that mail programs copy it.
  await type('Confirmation code', `${sentCode().slice(0, 3)}-${sentCode().slice(3)}`);
  await arrive('StepTwo');
  // Password managers save the password for it.
  await waitFor(() =>
    expect(document.querySelector('[autocomplete=username]')).toHaveProperty('value', 'maryam@plendi.example'),
  );

  // A code works once, which must not hold up whoever looks back.
  act(() => navigationRef.goBack());
  await press('Next');
  await arrive('StepTwo');

  await giveDetails('Maryam Saeed');
  await press('Music');
  await press('Art');
  await press('Music');
  await press('Next');
  await arrive('HomeDodovu');
  expect(world.findByLogin('maryam@plendi.example')).toMatchObject({ name: 'Maryam Saeed', interests: ['Art'] });
});

test('somebody signs up with a mobile number, though the first answer is lost', async () => {
  await openApp('Signupwithmobile');
  expect(await type('Mobile number', '+971 55 765 4321')).toHaveProperty('value', '55 765 4321');
  await type('Mobile number', '٠٥٥ ٧٦٥ ٤٣٢١');
  await press('Next');
  expect(await screen.findByText(/sent to \W*\+971 55 765 4321/)).toBeTruthy();
  await type('Confirmation code', sentCode());
  await arrive('StepTwo');
  await giveDetails('Saeed Omar', 'lost');
  expect(await storage.get('username')).toBe('+971557654321');
});

test('somebody a day short of 18 is stopped by the app, and their details go nowhere', async () => {
  await storage.setMany({ tempemail: 'young@plendi.example', tempname: 'Hessa Ali', regtype: 'email' });
  await openApp('StepFour', { password: 'Secret12!' });
  fireEvent.click(await screen.findByRole('button', { name: 'Birthday' }));
  await type("What's your birthday?", dayjs().subtract(18, 'year').add(1, 'day').format('YYYY-MM-DD'));
  await press('Confirm');
  await screen.findByText('Birthday (17 years old)');
  world.calls.length = 0;
  await press('Sign up');
  await screen.findByText('You need to be at least 18 to use Plendi.');
  // The server checks the age too: only the missing call shows that the app did.
  expect(world.calls.map(({ path }) => path)).not.toContain('/apis/auth/update_dateofbirthemail');
});

test('whoever goes back before the server has answered stays there', async () => {
  await openApp('AuthScreen');
  await press('Create new account');
  const path = '/apis/auth/email/send-code';
  const release = world.hold(path);
  await type('Email', 'hasty@plendi.example');
  await press('Next');
  await waitFor(() => expect(world.switches).toHaveLength(0));
  act(() => navigationRef.goBack());
  release();
  await waitFor(() => expect(world.callsTo(path).at(-1)).toMatchObject({ status: 200 }));
  await expect(waitFor(() => expect(currentScreen()).not.toBe('AuthScreen'), { timeout: 300 })).rejects.toThrow();
});

test('an address that has an account leads to its log-in', async () => {
  await openApp('StepOne');
  await type('Email', 'layla@plendi.example');
  await press('Next');
  expect(await screen.findByText('There is already an account with this email.')).toBeTruthy();
  await press('Log in to this account');
  expect(await screen.findByDisplayValue('layla@plendi.example')).toBeTruthy();
  expect(currentScreen()).toBe('AuthScreen');
});

test('an expired code is refused, and a new one can be had once the server allows', async () => {
  await openApp('StepOne');
  const email = 'late@plendi.example';
  await type('Email', email);
  await fetch(`${server.url}/apis/auth/email/send-code`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email }),
  });
  world.answerNext('/apis/auth/email/send-code', {
    status: 429,
    body: { retryAfter: 2 },
  });
  await press('Next');
  const wait = await screen.findByText('Send a new code in 2s');

  Object.assign(world.sentCodes.at(-1)!, { sentAt: 0, expiresAt: 0 });
  const field = await type('Confirmation code', sentCode());
  expect(await screen.findByText('That code has expired. Ask for a new one.')).toBeTruthy();
  expect(field).toHaveProperty('value', '');

  fireEvent.click(wait);
  await press("I didn't get the code");
  expect(await screen.findByText('Send a new code in 60s')).toBeTruthy();
  await type('Confirmation code', sentCode());
  await arrive('StepTwo');
});
