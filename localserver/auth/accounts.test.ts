// @vitest-environment node
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD } from '../core/people';
import { deviceOf } from '../core/testClient';
import { startServer } from '../server';

let server = await startServer();
let phone = deviceOf(server, 'phone');

beforeEach(async () => {
  await server.close();
  server = await startServer();
  phone = deviceOf(server, 'phone');
});
afterAll(() => server.close());

const newest = async (to: string) =>
  (await phone.get(`/test/codes?to=${encodeURIComponent(to)}`)).data.codes.at(-1).code;
const authenticator = async (user: string) => (await phone.get(`/test/authenticator?user=${user}`)).data;
const layla = 'layla@plendi.example';
const noura = 'noura@plendi.example';

test('signs in by e-mail in any case and by mobile number', async () => {
  expect(await phone.login('LAYLA@Plendi.example')).toMatchObject({
    message: 'Login successful',
    usersdata: { email: layla },
  });
  const { token, refreshToken, usersdata } = await phone.login('+971501234567');
  expect(usersdata).toMatchObject({ email: '', mobileno: '+971501234567' });
  expect(JSON.stringify(usersdata)).not.toContain(PASSWORD);
  expect(JSON.parse(Buffer.from(refreshToken.split('.')[1], 'base64url').toString()).sid).toBeTruthy();
  expect((await phone.post('/apis/auth/refresh-token', { refreshToken: token })).status).toBe(401);
  expect((await phone.post('/apis/auth/refresh-token', { refreshToken })).data.token).toBeTruthy();
});

test.each([layla, 'nobody@plendi.example'])('wrong passwords for %s count down to a pause', async (email) => {
  const answers = [];
  for (let index = 0; index < 6; index += 1)
    answers.push(await phone.post('/apis/auth/login', { email, password: 'wrong' }));
  expect(answers.map((answer) => answer.data.attemptsLeft)).toEqual([4, 3, 2, 1, 0, undefined]);
  expect(answers.map((answer) => answer.status)).toEqual([401, 401, 401, 401, 401, 429]);
  expect(answers[0].data.message).toBe('Invalid email or password');
  expect(answers[5].data.retryAfter).toBeGreaterThan(0);
  expect((await phone.post('/apis/auth/login', { email, password: PASSWORD })).status).toBe(429);
});

test('an expired access token is refused until it is renewed', async () => {
  const { refreshToken } = await phone.login(layla);
  await phone.post('/test/expire-tokens');
  expect((await phone.get('/apis/auth/verifyToken')).status).toBe(401);
  phone.use((await phone.post('/apis/auth/refresh-token', { refreshToken })).data.token);
  expect((await phone.get('/apis/auth/verifyToken')).status).toBe(200);
});

test('the second step takes an authenticator code once, and each recovery code once', async () => {
  const { challengeToken, token } = await phone.login(noura);
  expect(token).toBeUndefined();
  const { code, recoveryCodes } = await authenticator(noura);
  const verify = (sent: string, challenge = challengeToken) =>
    phone.post('/apis/auth/2fa/verify', { challengeToken: challenge, code: sent });
  expect(await verify('000000')).toMatchObject({ status: 401, data: { attemptsLeft: 4 } });
  expect((await verify(code)).data.usersdata.email).toBe(noura);
  expect((await verify(code)).status).toBe(401);

  const again = (await phone.login(noura)).challengeToken;
  expect((await verify(code, again)).status).toBe(401);
  expect((await verify(recoveryCodes[3].toLowerCase().replace('-', ' '), again)).status).toBe(200);
});

test('two-factor is set up, its codes renewed, and turned off', async () => {
  await phone.login(layla);
  const { secret, otpauthUrl } = (await phone.post('/apis/auth/2fa/setup')).data;
  expect(otpauthUrl).toContain(secret);
  const { codeOf } = await import('./totp');
  const step = Math.floor(Date.now() / 30_000);
  expect((await phone.post('/apis/auth/2fa/enable', { code: 'x' })).status).toBe(401);
  const enabled = (await phone.post('/apis/auth/2fa/enable', { code: codeOf(secret, step - 1) })).data;
  expect(enabled.recoveryCodes).toHaveLength(10);
  phone.use(enabled.token);
  expect((await phone.get('/apis/auth/2fa/status')).data).toEqual({ enabled: true, recoveryCodesRemaining: 10 });
  const renewed = (await phone.post('/apis/auth/2fa/recovery-codes', { code: codeOf(secret, step) })).data;
  expect(renewed.recoveryCodes).not.toEqual(enabled.recoveryCodes);
  const { code } = await authenticator(layla);
  expect((await phone.post('/apis/auth/2fa/disable', { password: 'wrong', code })).status).toBe(401);
  expect((await phone.post('/apis/auth/2fa/disable', { password: PASSWORD, code })).data.refreshToken).toBeTruthy();
  expect(await phone.login(layla)).toHaveProperty('token');
});

test('codes of authenticators are those of RFC 6238', async () => {
  const { codeOf } = await import('./totp');
  const secret = 'GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ';
  expect([59, 1111111109, 20000000000].map((seconds) => codeOf(secret, Math.floor(seconds / 30)))).toEqual([
    '287082',
    '081804',
    '353130',
  ]);
});

const details = { name: 'Sara Ahmed', password: 'Secret12!', dateofbirth: '1999-02-28' };

test('a new account by e-mail needs the code that was sent there', async () => {
  const email = 'sara@plendi.example';
  expect((await phone.post('/apis/auth/email/send-code', { email: layla })).status).toBe(409);
  expect((await phone.post('/apis/auth/email/send-code', { email })).status).toBe(200);
  expect(await phone.post('/apis/auth/email/send-code', { email })).toMatchObject({
    status: 429,
    data: { retryAfter: 60 },
  });
  await phone.post('/test/expire-codes', { to: email });
  expect((await phone.post('/apis/auth/email/verify-code', { email, code: await newest(email) })).status).toBe(410);
  await phone.post('/apis/auth/email/send-code', { email });
  expect((await phone.post('/apis/auth/email/verify-code', { email, code: '0' })).status).toBe(400);
  const { emailProof } = (await phone.post('/apis/auth/email/verify-code', { email, code: await newest(email) })).data;

  const register = (more: object) =>
    phone.post('/apis/auth/update_dateofbirthemail', { ...details, email, emailProof, ...more });
  expect(await register({ emailProof: null })).toMatchObject({
    status: 403,
    data: { emailVerificationRequired: true },
  });
  expect((await register({ email: 'other@plendi.example' })).status).toBe(403);
  expect((await register({ dateofbirth: `${new Date().getFullYear() - 17}-01-01` })).status).toBe(400);
  const { token, usersdata } = (await register({})).data;
  phone.use(token);
  expect(await phone.post('/apis/auth/update-interest', { id: usersdata._id, interest: '["Music"]' })).toMatchObject({
    data: { message: 'interested updated' },
  });
  expect(await phone.login(email, details.password)).toMatchObject({ usersdata: { name: 'Sara Ahmed' } });
});

test('a new account by mobile number is complete after its details', async () => {
  const mobileno = '+971529876543';
  await phone.post('/apis/auth/mobile_register', { mobileno });
  expect((await phone.post('/apis/auth/verify_mobile', { mobileno, otpcode: 'x' })).data.message).toBe('Invalid OTP');
  const verified = (await phone.post('/apis/auth/verify_mobile', { mobileno, otpcode: await newest(mobileno) })).data;
  expect(verified).toMatchObject({ message: 'Mobile verified successfully', usersdata: { name: '' } });
  phone.use(verified.token);
  expect((await phone.post('/apis/auth/update_dateofbirth', { ...details, mobileno })).data.message).toBe(
    'birthdate updated',
  );
  expect(
    (await phone.post('/apis/auth/update_dateofbirth', { ...details, mobileno, password: 'Stolen12!' })).status,
  ).toBe(409);
  expect(await phone.login(mobileno, details.password)).toHaveProperty('token');
});

test('a forgotten password is replaced, and every device signed out', async () => {
  await phone.login(layla);
  const reset = (code: string, password = 'Newer1234') =>
    phone.post('/apis/auth/password/reset', { email: 'Layla@Plendi.example', code, password });
  expect((await phone.post('/apis/auth/password/forgot', { email: 'Layla@Plendi.example' })).status).toBe(200);
  expect((await phone.post('/apis/auth/password/forgot', { email: 'nobody@plendi.example' })).status).toBe(200);
  expect((await reset('000')).data.message).toContain('code');
  expect((await reset(await newest(layla), 'short')).data.message).not.toContain('code');
  expect((await reset(await newest(layla))).status).toBe(200);
  expect((await phone.get('/apis/auth/verifyToken')).status).toBe(401);
  expect(await phone.login(layla, 'Newer1234')).toHaveProperty('token');
});

test('a link code signs another device in, which can be signed out from the first', async () => {
  const { usersdata } = await phone.login(layla);
  const first = await phone.connect(usersdata._id);
  const { qr, display } = (await phone.post('/apis/safety/link-code')).data;
  const tablet = deviceOf(server, 'tablet');
  const code = display.replace('-', '');
  expect(qr).toBe(`plendisocial-link:${code}`);
  const linked = (await tablet.post('/apis/auth/link-device', { code })).data;
  tablet.use(linked.token);
  expect((await tablet.post('/apis/auth/link-device', { code })).status).toBe(401);
  await vi.waitFor(() => expect(first.heard.map(([event]) => event)).toContain('deviceLinked'));

  const second = await tablet.connect(usersdata._id);
  const { sessions } = (await phone.get('/apis/safety/sessions')).data;
  expect(sessions.filter((session: any) => session.current)).toMatchObject([{ deviceName: 'phone' }]);
  const { sid } = sessions.find((session: any) => session.deviceName === 'tablet');
  expect((await phone.call('DELETE', `/apis/safety/sessions/${sid}`)).status).toBe(200);
  await vi.waitFor(() => expect(second.socket.connected).toBe(false));
  expect(second.heard).toContainEqual(['sessionRevoked', { sids: [sid] }]);
  expect((await tablet.get('/apis/auth/verifyToken')).status).toBe(401);
  expect((await tablet.post('/apis/auth/refresh-token', { refreshToken: linked.refreshToken })).status).toBe(401);
  expect((await phone.get('/apis/auth/verifyToken')).status).toBe(200);
  first.socket.close();

  const stranger = deviceOf(server, 'stranger');
  await stranger.login('+971501234567');
  const mine = (await phone.get('/apis/safety/sessions')).data.sessions[0].sid;
  expect((await stranger.call('DELETE', `/apis/safety/sessions/${mine}`)).status).toBe(403);
});

test('whoever leaves is hidden until they sign in again', async () => {
  const { usersdata } = await phone.login(layla);
  const other = deviceOf(server, 'other');
  await other.login('+971501234567');
  const visible = async () => (await other.get(`/apis/auth/getProfile?id=${usersdata._id}`)).status;
  expect((await phone.post('/apis/profile/account/deactivate', { confirm: layla })).status).toBe(400);
  expect((await phone.post('/apis/profile/account/deactivate', { password: PASSWORD })).data.note).toBeTruthy();
  expect((await phone.get('/apis/auth/verifyToken')).status).toBe(401);
  expect(await visible()).toBe(404);
  await phone.login(layla);
  expect(await visible()).toBe(200);
  expect((await other.post('/apis/profile/account/delete', { confirm: '+971 50 123 4567' })).status).toBe(200);
});

test('others see a profile without what is private', async () => {
  const { usersdata } = await phone.login(layla);
  expect((await phone.get(`/apis/auth/getProfile?id=${usersdata._id}`)).data.user).toMatchObject({
    email: layla,
    address: [],
  });
  const other = deviceOf(server, 'other');
  await other.login('+971501234567');
  const { user } = (await other.get(`/apis/auth/getProfile?id=${usersdata._id}`)).data;
  expect(user).toMatchObject({ name: 'Layla Haddad' });
  expect(user).not.toHaveProperty('email');
  const edit = (more: object) =>
    phone.post('/apis/auth/editProfile', {
      id: usersdata._id,
      name: 'Layla H',
      email: layla,
      bio: '',
      mobileno: '',
      ...more,
    });
  expect((await edit({})).data).toMatchObject({ message: 'User updated successfully', user: { name: 'Layla H' } });
  expect((await edit({ email: noura })).status).toBe(409);
  expect((await edit({ id: 'another' })).status).toBe(403);
});
