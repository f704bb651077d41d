// @vitest-environment node
import { afterAll, beforeAll, expect, test } from 'vitest';
import { deviceOf } from '../core/testClient';
import { startServer } from '../server';
import { addMember } from './members';
import { blankGroup, groups, type Role } from './model';

const server = await startServer();
const { world } = server;
const names = { outsider: 'mei', member: 'aarav', moderator: 'priya', admin: 'kwame', owner: 'layla' };
type Who = keyof typeof names;
const everybody = Object.keys(names) as Who[];
const idOf = (name: string) => world.findByLogin(`${name}@plendi.example`)!._id;
const devices = Object.fromEntries(everybody.map((who) => [who, deviceOf(server, who)]));
beforeAll(() => Promise.all(everybody.map((who) => devices[who].login(`${names[who]}@plendi.example`))));
afterAll(server.close);

const [plain, otherModerator, otherAdmin, waiting, banned] = ['maria', 'elena', 'joseph', 'grace', 'imran'].map(idOf);

function newGroup() {
  const group = blankGroup('Test');
  groups(world).set(group._id, group);
  for (const role of everybody.slice(1)) addMember(world, group, idOf(names[role]), role as Role);
  addMember(world, group, plain);
  addMember(world, group, otherModerator, 'moderator');
  addMember(world, group, otherAdmin, 'admin');
  group.requests.set(waiting, { _id: 'request', at: Date.now() });
  group.bans.set(banned, {});
  group.rules = [{ _id: 'rule', title: 'Be kind', description: '' }];
  return (who: Who, line: string, body?: object) => {
    const [method, path = ''] = line.split(' ');
    return devices[who].call(method, `/apis/groups/${group._id}${path}`, body);
  };
}

test.each<[least: Who | 'nobody', line: string, body?: object]>([
  ['moderator', 'GET /requests'],
  ['moderator', `POST /requests/${waiting}/approve`],
  ['moderator', `POST /requests/${waiting}/reject`],
  ['moderator', 'GET /posts/pending'],
  ['moderator', 'GET /insights'],
  ['moderator', 'GET /insights/growth'],
  ['moderator', 'GET /insights/contributors'],
  ['moderator', 'GET /insights/top-posts'],
  ['moderator', `POST /members/${plain}/remove`, { ban: false }],
  ['admin', `POST /members/${plain}/remove`, { ban: true }],
  ['admin', `POST /members/${otherModerator}/remove`],
  ['owner', `POST /members/${otherAdmin}/remove`],
  ['nobody', `POST /members/${idOf('layla')}/remove`],
  ['admin', `POST /members/${plain}/role`, { role: 'moderator' }],
  ['owner', `POST /members/${plain}/role`, { role: 'admin' }],
  ['owner', `POST /members/${otherAdmin}/role`, { role: 'member' }],
  ['owner', 'POST /transfer-ownership', { newOwnerId: plain }],
  ['admin', 'GET /banned'],
  ['admin', `POST /members/${banned}/unban`],
  ['admin', 'PATCH', { name: 'Other' }],
  ['admin', 'PATCH /settings', { postPolicy: 'admins' }],
  ['admin', 'POST /rules', { title: 'New' }],
  ['admin', 'PATCH /rules/rule', { title: 'New' }],
  ['admin', 'DELETE /rules/rule'],
  ['admin', 'PUT /rules/reorder', { order: ['rule'] }],
  ['owner', 'DELETE'],
])('it takes at least %s to %s %j', async (least, line, body) => {
  const statuses = await Promise.all(everybody.map(async (who) => (await newGroup()(who, line, body)).status));
  const first = least === 'nobody' ? everybody.length : everybody.indexOf(least);
  expect(statuses).toEqual(everybody.map((_, rank) => (rank < first ? 403 : 200)));
});

test('a private group stays private, and one setting leaves the others alone', async () => {
  const call = newGroup();
  await call('owner', 'PATCH', { visibility: 'secret' });
  expect((await call('owner', 'PATCH', { visibility: 'public' })).status).toBe(409);
  await call('owner', 'PATCH /settings', { joinQuestion: ' Why? ' });
  await call('owner', 'PATCH /settings', { membersCanInvite: false });
  expect((await call('owner', 'GET')).data.group).toMatchObject({
    name: 'Test',
    settings: { joinQuestion: 'Why?', membersCanInvite: false, postPolicy: 'anyone' },
  });
});

test('who is blocked can join again only after the ban is lifted; a new rule has to be agreed to', async () => {
  const call = newGroup();
  await call('admin', `POST /members/${idOf('aarav')}/remove`, { ban: true });
  expect((await call('member', 'POST /join')).status).toBe(404);
  await call('admin', `POST /members/${idOf('aarav')}/unban`);
  expect((await call('member', 'POST /join')).data).toEqual({ status: 'active', mustAcceptRules: false });
  await call('admin', 'POST /rules', { title: 'No ads' });
  expect((await call('member', 'POST /posts', { caption: 'Hello' })).status).toBe(403);
});

test('only staff review a post, and the insights count what happened', async () => {
  const call = newGroup();
  await call('owner', 'PATCH /settings', { postPolicy: 'approval' });
  const write = async (caption: string) => (await call('member', 'POST /posts', { caption })).data.post._id;
  const [good, bad] = [await write('Good'), await write('Bad'), await write('Waits')];
  for (const answer of ['approve', 'reject'])
    expect((await call('member', `POST /posts/${good}/${answer}`)).status).toBe(403);
  await call('moderator', `POST /posts/${good}/approve`);
  await call('moderator', `POST /posts/${bad}/reject`);
  // Somebody else was quicker.
  expect((await call('admin', `POST /posts/${good}/reject`)).status).toBe(404);
  await devices.admin.post(`/apis/engagement/posts/${good}/react`, { type: 'like' });
  await call('moderator', `POST /members/${plain}/remove`);

  expect((await call('moderator', 'GET /insights')).data).toMatchObject({
    members: { total: 6, net: 6, joined: { value: 7, change: 7 }, activeShare: 17, pendingRequests: 1 },
    posts: { value: 1, pendingReview: 1 },
    engagement: { perPost: 1 },
  });
  expect((await call('moderator', 'GET /insights/growth')).data.series[0]).toMatchObject({ left: 1, total: 6 });
  expect((await call('moderator', 'GET /insights/top-posts')).data.posts).toMatchObject([{ _id: good, score: 1 }]);
});
