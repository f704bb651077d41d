import { expect, test } from 'vitest';
import { revoke } from '../../localserver/auth/accounts';
import { openCodes } from '../../localserver/auth/totp';
import { PASSWORD } from '../../localserver/core/people';
import { openApp, server } from './openApp';

const posted = (path: string) =>
  server.world.calls.some((call) => call.path.includes(path) && call.method === 'POST' && call.status === 200);

test('a newcomer logs in, comments, and leaves with the back control', async () => {
  const phone = await openApp({ as: null, stored: { INTRO_SEEN: undefined } });
  for (const name of ['Next', 'Next', 'Get Started']) await phone.press(name);
  await phone.type('Email or mobile number', 'layla@plendi.example');
  await phone.type('Password', PASSWORD);
  await phone.press('Log in');
  await phone.press('Comment');
  await phone.type('Write a comment...', 'From a phone');
  await phone.press('Send comment');
  await expect
    .poll(() => [posted('/comments'), posted('/register-token'), server.world.connections.size])
    .toEqual([true, true, 1]);
  phone.ask('back');
  await phone.see('Home feed');
  phone.ask('back');
  expect(phone.called('invokeDefaultBackPressHandler')).toHaveLength(1);
});

test('whoever logs out without a network leaves no pushes, cards or Google account to the next user', async () => {
  const phone = await openApp({ as: null });
  const { world } = server;
  const [layla] = world.people;
  const mei = world.findByLogin('mei@plendi.example')!;
  const logIn = async ({ _id: sub, email, name }: typeof mei) => {
    phone.ask('googleAccount', world.sign({ use: 'google', sub, email, name }, 60));
    await phone.press('Sign in with Google');
    await phone.see('Home feed');
  };
  const reached = () => world.sessions.filter((one) => one.fcmtoken).map((one) => [one.userId, one.fcmtoken]);

  await logIn(layla);
  await expect.poll(reached).toEqual([[layla._id, 'push-token-1']]);
  phone.ask('pushService', false);
  world.answerNext('/apis/notification/unregister-token', { status: 0 });
  await phone.press('Your profile and settings');
  await phone.press('Logout');
  await phone.see('Sign in with Google');
  expect(phone.called('resetPaymentSheetCustomer')).toHaveLength(1);

  phone.ask('pushService', true);
  await logIn(mei);
  await expect.poll(reached).toEqual([
    [layla._id, 'push-token-1'],
    [mei._id, 'push-token-2'],
  ]);
});

test('whoever turns on two-factor gets recovery codes', async () => {
  const phone = await openApp();
  await phone.open('TwoFactor');
  await phone.press('Set up authenticator');
  await phone.see('Authenticator code');
  const secret = phone.texts().find((text) => /^[A-Z2-7]{32}$/.test(text))!;
  await phone.type('Authenticator code', openCodes({ secret, recoveryCodes: [], lastStep: 0 })[0].code);
  await phone.press('Enable two-factor authentication');
  await phone.see('Save your recovery codes');
});

test('an iPhone on which the app was deleted and installed again acts for nobody', async () => {
  const phone = await openApp({ ios: true, stored: { userdata: undefined, userinfo: undefined } });
  await phone.see('Log in');
  expect(server.world.calls.filter((call) => call.userId)).toEqual([]);
});

test('an Android phone that has lost its keys asks for the password once', async () => {
  const phone = await openApp({ ios: false, without: ['AndroidKeyStore'] });
  const { world } = server;
  await phone.type('Email or mobile number', 'layla@plendi.example');
  await phone.type('Password', PASSWORD);
  await phone.press('Log in');
  await phone.see('Home feed');
  await expect.poll(() => world.connections.size).toBe(1);
  const [first] = world.connections;
  await phone.run('fixtures/app', 'startAnew');
  await expect.poll(() => [...world.connections].filter((one) => one !== first)).toHaveLength(1);
});

test('a keystore that is busy for a moment signs nobody out', async () => {
  await openApp({ ios: false, without: ['free AndroidKeyStore'] });
  await expect.poll(() => server.world.online(), { timeout: 30_000 }).toHaveLength(1);
});

test('a call rings and is declined while there is no screen', async () => {
  const phone = await openApp({ headless: true });
  const data = { type: 'call_incoming', callId: 'c1', actorName: 'Omar' };
  phone.ask('task', 'ReactNativeFirebaseMessagingHeadlessTask', { data });
  await expect
    .poll(() => phone.called('displayNotification'))
    .toMatchObject([[{ title: 'Omar', android: { channelId: 'plendi_calls' } }]]);
  const declined = { type: 2, detail: { notification: { data }, pressAction: { id: 'decline' } } };
  phone.ask('task', 'app.notifee.notification-event', declined);
  await expect.poll(() => server.world.calls.map((call) => call.path)).toContain('/apis/messaging/calls/c1/decline');
});

test('an alert waits for the one before it, whose answer is not lost', async () => {
  const phone = await openApp({ refused: ['CAMERA'] });
  await phone.see('Camera Permission');
  await expect.poll(() => server.world.connections.size).toBe(1);
  revoke(
    server.world,
    [...server.world.connections].map(({ session }) => session),
  );
  await expect.poll(() => phone.called('cancelAllNotifications')).toHaveLength(1);
  await phone.settle();
  await phone.press('Ask Me Later');
  await phone.see('Signed out');
});

test('a language that was searched for is chosen with one press', async () => {
  const phone = await openApp();
  await phone.press('Your profile and settings');
  await phone.press('Languages');
  await phone.type('Search languages', 'hindi');
  await phone.press('हिन्दी');
  await expect.poll(() => server.world.calls.map((call) => call.body)).toContainEqual({ language: 'hi' });
});

test('a build without the camera asks for the code to be typed', async () => {
  const phone = await openApp({ as: null, without: ['NitroModules'] });
  await phone.open('LinkDeviceScreen');
  await phone.press('Scan QR code');
  await phone.see('The camera could not be opened. Type the code instead.');
});
