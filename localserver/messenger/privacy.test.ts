import { afterEach, beforeEach, expect, test } from 'vitest';
import { deviceOf } from '../core/testClient';
import type { Person } from '../core/world';
import { block, relations } from '../profile/relations';
import { type LocalServer, startServer } from '../server';
import { notifications } from '../shell/notifications';

let server: LocalServer;
let [layla, aarav, stranger]: Person[] = [];

beforeEach(async () => {
  server = await startServer();
  [layla, , , aarav, stranger] = server.world.people;
  relations(server.world).follows.remove(layla._id, stranger._id);
});
afterEach(() => server.close());

async function phoneOf({ email }: Person, id = email) {
  const phone = deviceOf(server, id);
  await phone.login(email);
  return phone;
}

const CALLS = '/apis/messaging/calls';

test('"Contacts" lets in whom the user follows, and a block shuts them out again', async () => {
  const privacy = Object.fromEntries(
    ['lastSeen', 'profilePhoto', 'about', 'groupsAdd', 'calls'].map((key) => [key, 'contacts']),
  );
  const hers = await phoneOf(layla);
  await hers.connect(layla._id);
  await hers.call('PATCH', '/apis/messaging/settings', { privacy });

  async function whatIsOpenTo(person: Person) {
    const phone = await phoneOf(person);
    const { heard } = await phone.connect(person._id);
    const { profile } = (await phone.get(`/apis/messaging/profiles/${layla._id}`)).data;
    await expect.poll(() => heard[0]?.[0]).toBe('onlineUsers');
    return [
      heard[0][1].includes(layla._id),
      profile.presenceVisible,
      'lastSeen' in profile,
      !!profile.image,
      !!profile.bio,
      (await phone.post(CALLS, { to: layla._id, kind: 'audio' })).status === 200,
      (await phone.post('/apis/messaging/groups', { groupName: 'Us', members: [layla._id] })).status === 200,
    ];
  }

  expect(await whatIsOpenTo(aarav)).not.toContain(false);
  expect(await whatIsOpenTo(stranger)).not.toContain(true);
  block(server.world, aarav._id, layla._id);
  expect(await whatIsOpenTo(aarav)).not.toContain(true);
});

test('only the callee answers, once, and her other phone stops ringing', async () => {
  const [caller, callee, tablet, other] = await Promise.all([
    phoneOf(aarav),
    phoneOf(layla),
    phoneOf(layla, 'tablet'),
    phoneOf(stranger),
  ]);
  const { heard } = await tablet.connect(layla._id);
  const { call } = (await caller.post(CALLS, { to: layla._id, kind: 'video' })).data;
  const status = async (phone: typeof caller, what: string) =>
    (await phone.post(`${CALLS}/${call._id}/${what}`)).status;

  expect([await status(other, 'answer'), await status(other, 'end'), await status(caller, 'answer')]).toEqual([
    404, 404, 403,
  ]);
  expect([await status(callee, 'answer'), await status(tablet, 'answer')]).toEqual([200, 409]);
  await expect.poll(() => heard).toContainEqual(['callEnded', { callId: call._id, status: 'answered' }]);
  await status(tablet, 'decline');
  expect((await caller.get(`${CALLS}/active`)).data.call.status).toBe('active');
});

test.for([
  ['the caller gives up', 'end', true],
  ['the callee declines', 'decline', false],
] as const)('a call counts as missed or not when %s', async ([, what, missed]) => {
  const [caller, callee] = await Promise.all([phoneOf(aarav), phoneOf(layla)]);
  const before = notifications(server.world).kept.length;
  const { call } = (await caller.post(CALLS, { to: layla._id, kind: 'audio' })).data;
  await (what === 'end' ? caller : callee).post(`${CALLS}/${call._id}/${what}`);
  expect(notifications(server.world).kept.slice(0, -before)).toMatchObject(missed ? [{ type: 'call_missed' }] : []);
});

test('a number is found however it is written, but not by somebody who is blocked', async () => {
  const phone = await phoneOf(aarav);
  const whose = async (mobileno: string) =>
    (await phone.post('/apis/auth/check-mobile', { mobileno })).data.userinfo?._id;
  const national = '509876543';
  layla.mobileno = `+971${national}`;
  for (const start of ['+971', '00971', '0', '(+971)-']) expect(await whose(start + national)).toBe(layla._id);
  expect([await whose(`+91${national}`), await whose('+')]).toEqual([undefined, undefined]);
  block(server.world, layla._id, aarav._id);
  expect(await whose(layla.mobileno)).toBeUndefined();
});
