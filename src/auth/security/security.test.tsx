import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { endSession } from '#/core/session/endSession';
import { storedUser } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { accounts } from '../../../localserver/auth/accounts';
import { PASSWORD } from '../../../localserver/core/people';
import { openCodes } from '../../../localserver/auth/totp';
import { currentScreen, openScreen } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const [layla] = world.people;

const press = async (name: string) => {
  const enabled = () => {
    const button = screen.getByRole('button', { name });
    expect(button.getAttribute('aria-disabled')).not.toBe('true');
    return button;
  };
  fireEvent.click(await waitFor(enabled));
};
const type = async (label: string, value: string) =>
  fireEvent.change(await screen.findByLabelText(label), { target: { value } });
const calls = (path: string) => world.calls.filter((call) => call.path === path);
/** What the next calls of this device to a path are answered. */
const answer = (path: string, status: number, body: object, times = 1) =>
  world.answerNext(path, { times, status, body });

beforeEach(async () => {
  world.calls.length = 0;
  accounts(world).twoFactor.delete(layla._id);
  await signIn();
});

test('two-factor is set up, its codes are renewed after a wrong one, and it is turned off', async () => {
  const code = () => openCodes(accounts(world).twoFactor.get(layla._id)!)[0].code;
  await openScreen('TwoFactor');
  await press('Set up authenticator');
  const secret = (await screen.findByText(/^[A-Z2-7]{32}$/)).textContent!;
  await type('Authenticator code', openCodes({ secret, recoveryCodes: [], lastStep: 0 })[0].code);
  const before = await storage.get('refreshToken');
  answer('/apis/auth/2fa/enable', 200, { success: false, message: 'Not now' });
  await press('Enable two-factor authentication');
  await screen.findByText('Not now');
  await press('Enable two-factor authentication');
  await screen.findByText('Save your recovery codes');
  expect(await storage.get('refreshToken')).not.toBe(before);
  await press('I saved these codes');
  await screen.findByText('Recovery codes remaining: 10');

  await type('Authenticator code', '000 000');
  await press('Replace recovery codes');
  expect(await screen.findByText(/That code is not right/)).toBeTruthy();
  expect(calls('/apis/auth/2fa/recovery-codes')).toHaveLength(1);
  expect(await storage.get('token')).toBeTruthy();

  await type('Authenticator code', code());
  await press('Replace recovery codes');
  await press('I saved these codes');

  await type('Authenticator code', code());
  await type('Password', PASSWORD);
  world.answerNext('/apis/auth/2fa/disable', { status: 0, afterwards: true });
  await press('Turn off two-factor authentication');
  await screen.findByRole('button', { name: 'Set up authenticator' });
  expect(screen.queryByText('Check your connection and try again.')).toBeNull();
  expect(accounts(world).twoFactor.has(layla._id)).toBe(false);
  await press('Set up authenticator');
  expect(await screen.findByLabelText('Authenticator code')).toHaveProperty('value', '');
});

test('sign-ins come in pages, and a failed page leaves those that are there', async () => {
  const path = '/apis/safety/login-history';
  await openScreen('LoginActivity');
  await press('Load more');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Load more' })).toBeNull());
  const rows = () => screen.getAllByText(/^(Password|Google|Linked from another phone)/).length;
  const all = accounts(world).history.filter((record) => record.userId === layla._id).length;
  expect(rows()).toBe(all);

  answer(path, 500, {});
  await press('Sign out Samsung SM-S921B');
  await press('Sign out');
  await screen.findByText('Could not load sign-in activity');
  expect(rows()).toBe(all);
  await press('Retry');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Sign out Samsung SM-S921B' })).toBeNull());
  expect(world.sessions.filter((session) => session.userId === layla._id)).toHaveLength(1);
});

test('a device with an endless name and place is listed and asked about in a few words', async () => {
  const odd = { deviceName: 'N'.repeat(10_000), location: 'P'.repeat(10_000), platform: { os: 1 } };
  answer('/apis/safety/sessions', 200, { sessions: [{ sid: 'odd', ...odd }] });
  answer('/apis/safety/login-history', 200, { history: [{ _id: 'odd', ...odd }] });
  await openScreen('LoginActivity');
  await press('Sign out ' + 'N'.repeat(77) + '…');
  await screen.findByText(/^N+… will be signed out\.$/);
  expect(screen.getAllByText(/P+…$/)).toHaveLength(2);
  expect(document.body.textContent).not.toMatch(/N{81}|P{81}/);
  await press('Cancel');
});

test('while the server makes no new link code there is one alert; then the new code shows, and closing ends it', async () => {
  const path = '/apis/safety/link-code';
  const code = (display: string, seconds: number) => ({
    qr: `plendisocial-link:${display}`,
    display,
    expiresAt: new Date(Date.now() + seconds * 1000).toISOString(),
  });
  answer(path, 200, code('OLD2-OLD2', 1));
  answer(path, 503, { message: 'Back in a moment' }, 2);
  answer(path, 200, code('NEW2-NEW2', 2));
  // The next renewal is answered when the sheet is closed already.
  const release = world.hold(path, { status: 200, body: code('LATE-LATE', 60) });
  await openScreen('LinkedDevices');
  await press('Link a device');
  await screen.findByText('OLD2-OLD2');
  await screen.findByText('Back in a moment');
  await press('OK');
  await screen.findByText('NEW2-NEW2');
  expect(screen.queryByText('Back in a moment')).toBeNull();

  await expect.poll(() => calls(path).length).toBe(5);
  await press('Done');
  release();
  await expect.poll(() => calls(path)[4].status).toBe(200);
  await expect(screen.findByText('LATE-LATE', {}, { timeout: 300 })).rejects.toThrow();
});

test.each([-300_000, 180_000])('a link code counts down also on a clock that is %i ms ahead', async (ahead) => {
  await openScreen('LinkedDevices');
  const expiresAt = new Date(Date.now() + 100_000).toISOString();
  answer('/apis/safety/link-code', 200, { qr: 'plendisocial-link:ABCD2345', display: 'ABCD-2345', expiresAt });
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + ahead });
  await press('Link a device');
  await screen.findByText(/^Expires in 1:[234]/);
  vi.useRealTimers();
});

test('an account is left with its password, and only with the right one', async () => {
  await openScreen('DeleteAccount');
  fireEvent.click(await screen.findByRole('radio', { name: /^Delete account/ }));
  const leave = async () => {
    // A second question would come when it is too late to refuse.
    const button = screen.getByRole('button', { name: 'Delete my account' });
    fireEvent.click(button);
    fireEvent.click(button);
    await press('Delete account');
    expect(screen.queryByText('Delete your account?')).toBeNull();
  };
  await type('Enter your password', '  ');
  await leave();
  await waitFor(() => expect(screen.getAllByText('Enter your password')).toHaveLength(2));
  expect(calls('/apis/profile/account/delete')).toHaveLength(0);

  await type('Enter your password', 'wrong');
  await leave();
  await screen.findByText('The password you entered is incorrect.');
  expect(await storage.get('token')).toBeTruthy();

  await type('Enter your password', PASSWORD);
  await leave();
  await screen.findByText('Sign in within 30 days if you change your mind.');
  expect(currentScreen()).toBe('AuthScreen');
  expect(await storage.get('token')).toBeNull();
  expect(layla.hidden).toBe('deleted');
  await press('OK');
});

test('an account made with a mobile number is left by typing the number', async () => {
  await signIn('+971501234567');
  await openScreen('DeleteAccount');
  await type('Type your mobile number to confirm', '+971501234567');
  await press('Deactivate my account');
  await press('Deactivate');
  await screen.findByText('Your account is deactivated');
  expect(calls('/apis/profile/account/deactivate')[0].body).toEqual({ confirm: '+971501234567' });
});

test('an account with two-factor is linked by the code and its second step', async () => {
  const [, , noura] = world.people;
  world.sentCodes.push({
    to: noura._id,
    purpose: 'link',
    code: 'ABCD2345',
    sentAt: Date.now(),
    expiresAt: Date.now() + 60_000,
  });
  await endSession();
  await openScreen('LinkDeviceScreen');
  await type('Code (e.g. ABCD-2345)', 'abcd-2345');
  await press('Link this phone');
  await type('Authentication or recovery code', openCodes(accounts(world).twoFactor.get(noura._id)!)[0].code);
  await press('Verify and log in');
  await expect.poll(currentScreen).toBe('HomeDodovu');
  expect((await storedUser())?._id).toBe(noura._id);
});
