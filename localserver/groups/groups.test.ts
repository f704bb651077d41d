// @vitest-environment node
import { afterAll, expect, test } from 'vitest';
import { loadRooms } from '../core/rooms';
import { createRouter } from '../core/router';
import { signedInDevice } from '../core/testClient';
import { startServer } from '../server';
import { notifications } from '../shell/notifications';
import { groups } from './model';
import { seededGroup } from './seed';

/**
 * One server and one world serve all the tests below, so what one leaves behind is there for the
 * next; newGroup gives a test a group of its own.
 */
const server = await startServer();
afterAll(server.close);
const { world } = server;

const as = (name: string) => signedInDevice(server, name);
const [layla, aarav, yuki] = [await as('layla'), await as('aarav'), await as('yuki')];
const pathOf = (words: string) => `/apis/groups/${seededGroup(words)}`;

/**
 * The first person owns the group and the second joins by invitation, which lets him into a
 * private or secret one without a request. The third stays outside.
 */
async function newGroup(visibility: string, postPolicy = 'anyone') {
  const { _id } = (await layla.post('/apis/groups/create', { name: 'Ours', visibility })).data.group;
  const path = `/apis/groups/${_id}`;
  await layla.call('PATCH', `${path}/settings`, { postPolicy });
  await layla.post(`${path}/invite`, { userIds: [aarav._id] });
  await aarav.post(`${path}/join`);
  return { groupId: _id as string, path };
}

/** Asks every address there is, so that one added later is asked too. */
async function leaksToYuki(...ids: string[]) {
  const leaks = new Set<string>();
  for (const { method, segments } of createRouter(await loadRooms()).routes) {
    if (method !== 'GET' || segments[0] === 'test') continue;
    const pattern = `/${segments.join('/')}`;
    // One value fills all the placeholders of a pattern. A pattern without any gives the same path
    // each time, which the set below cuts down to one.
    const paths = [...ids, aarav._id, yuki._id, 'whisper'].map((value) => pattern.replace(/:\w+/g, value));
    for (const asked of new Set(paths))
      for (const person of [aarav, yuki]) {
        const { data } = await yuki.get(`${asked}?q=whisper&search=whisper&id=${person._id}&limit=100`);
        // The requests say whisper in lower case, so an answer that only echoes the search doesn't
        // count. The capital letter or the file name marks the planted content.
        if (/Whisper|whisper\.jpg/.test(JSON.stringify(data))) leaks.add(pattern);
      }
  }
  return [...leaks];
}

test.each([
  ['a hidden group', 'secret', 'anyone'],
  ['a private group', 'private', 'anyone'],
  ['a public group, while it waits for approval', 'public', 'approval'],
])('a post in %s reaches no outsider by any address', async (_case, visibility, postPolicy) => {
  const { groupId, path } = await newGroup(visibility, postPolicy);
  const caption = 'Whisper #whisper @yuki.ito';
  const media = [{ type: 'image', url: 'uploads/whisper.jpg' }];
  const postId = (await aarav.post(`${path}/posts`, { caption, media })).data.post._id;
  // The owner's success shows that the post exists, so the refusals below are about who asks. Her
  // comment repeats the caption, so the search for leaks covers comments too.
  expect((await layla.post(`/apis/engagement/posts/${postId}/comments`, { message: caption })).status).toBe(200);
  expect((await layla.post(`/apis/engagement/posts/${postId}/share`)).status).toBe(403);
  // An outsider is told 404, not 403, and so doesn't learn that there is such a post.
  for (const [action, body] of Object.entries({ react: { type: 'like' }, comments: { message: 'Hi' }, share: {} }))
    expect((await yuki.post(`/apis/engagement/posts/${postId}/${action}`, body)).status).toBe(404);

  expect(await leaksToYuki(postId, groupId)).toEqual([]);
  // Looks at everything kept for her in the shared world, not just at this group's, so a test that
  // notifies her has to come after this one.
  expect(notifications(world).kept.filter(({ recipientId }) => recipientId === yuki._id)).toEqual([]);
});

test('what an outsider saved or shared of a public group is gone when it turns private', async () => {
  const { groupId, path } = await newGroup('public');
  const postId = (await aarav.post(`${path}/posts`, { caption: 'Whisper #whisper' })).data.post._id;
  await layla.post(`${path}/events`, { title: 'Whisper', startsAt: '2099-01-02T06:00:00.000Z' });
  await yuki.post('/apis/reel/addSavepost', { reelid: postId });
  const repostId = (await yuki.post(`/apis/engagement/posts/${postId}/share`)).data.data.repost._id;
  // Proves that the search finds the post while the group is public. Without it, the empty list
  // after the change could also mean that the search finds nothing at all.
  expect(await leaksToYuki(postId, repostId, groupId)).toContain('/apis/reel/get-save-data-timeline');
  await layla.call('PATCH', path, { visibility: 'private' });
  expect(await leaksToYuki(postId, repostId, groupId)).toEqual([]);
});

test('an approved post keeps its words, and isn’t quoted to a member who has blocked its author', async () => {
  const { groupId, path } = await newGroup('public', 'approval');
  const kwame = await as('kwame');
  await kwame.post(`${path}/join`);
  await kwame.post('/apis/safety/block', { targetId: aarav._id });
  const postId = (await aarav.post(`${path}/posts`, { caption: 'Harmless' })).data.post._id;
  await layla.post(`${path}/posts/${postId}/approve`);
  // Approval covers the words that were read, so the author can't swap them afterwards.
  expect((await aarav.call('PUT', `/apis/feed/posts/${postId}`, { caption: 'Buy now' })).status).toBe(403);
  // The notice that a post waits for review has no caption in it, so this picks only the
  // notifications that quote the post.
  const told = notifications(world).kept.filter((one) => one.groupId === groupId && one.preview?.includes('Harmless'));
  expect(told.map(({ recipientId }) => recipientId)).toEqual([layla._id]);
});

// The two numbers are the answers for the group itself and for its content. A private group passes
// canFind but not canView, hence 200 and 403; a secret group or a ban fails canFind already, hence
// 404 throughout.
test.each([
  ['a hidden group', 'Falconers', 404, 404],
  ['a group that has banned her', 'Cricket', 404, 404],
  ['a private group that she has asked to join', 'Divers', 200, 403],
  ['a public group', 'Cats', 200, 200],
])('what an outsider gets of %s', async (_case, words, ofGroup, ofContent) => {
  const statuses = [];
  for (const part of ['', '/feed', '/members', '/events'])
    statuses.push((await layla.get(pathOf(words) + part)).status);
  expect(statuses).toEqual([ofGroup, ofContent, ofContent, ofContent]);
  const found = await layla.get(`/apis/groups?search=${words}`);
  expect(found.data.groups).toHaveLength(ofGroup === 200 ? 1 : 0);
  // Writing needs membership, so even the public group, whose content she can read, answers 403.
  for (const part of ['/posts', '/chat', '/invite'])
    expect((await layla.post(pathOf(words) + part, { caption: 'Hi', userIds: [] })).status).toBe(
      ofGroup === 200 ? 403 : 404,
    );
});

test('who leaves loses the posts and the chat; the owner has to stay', async () => {
  const { path } = await newGroup('private');
  const postId = (await layla.post(`${path}/posts`, { caption: 'Hello' })).data.post._id;
  const [hers, his] = [await layla.post(`${path}/chat`), await aarav.post(`${path}/chat`)];
  expect(his.data.conversationId).toBe(hers.data.conversationId);
  expect((await aarav.call('DELETE', `${path}/posts/${postId}`)).status).toBe(403);
  expect((await aarav.post(`${path}/posts/${postId}/pin`, { pin: true })).status).toBe(403);

  expect([(await layla.post(`${path}/leave`)).status, (await aarav.post(`${path}/leave`)).status]).toEqual([409, 200]);
  expect((await aarav.get(`/apis/postreel/post/${postId}`)).status).toBe(404);
  expect((await aarav.post(`${path}/chat`)).status).toBe(403);
  // addMember used up his invitation at the first join, so coming back to a private group is a
  // request that waits.
  expect((await aarav.post(`${path}/join`)).data.status).toBe('pending');
});

test('a member posts and invites only as far as the settings and the rules allow', async () => {
  const { groupId, path } = await newGroup('public', 'admins');
  const post = async () => (await aarav.post(`${path}/posts`, { caption: 'Hi' })).status;
  expect(await post()).toBe(403);
  // Reaches into the server's world directly, which works because the server runs in this process.
  // Assigning onto the settings keeps the others as they were.
  Object.assign(groups(world).get(groupId)!.settings, { postPolicy: 'anyone', membersCanInvite: false });
  expect((await aarav.post(`${path}/invite`, { userIds: [] })).status).toBe(403);
  await layla.post(`${path}/rules`, { title: 'Be kind' });
  // canPost goes by role alone, so it is true while the missing agreement still blocks the post
  // below.
  expect((await aarav.get(path)).data.group).toMatchObject({ canPost: true, mustAcceptRules: true });
  expect(await post()).toBe(403);
  await aarav.post(`${path}/rules/accept`);
  expect(await post()).toBe(200);
});

test('staff keep the events, and an edit changes nothing but the event’s own fields', async () => {
  const { path } = await newGroup('public');
  const event = { title: 'Run', startsAt: '2099-01-02T06:00:00.000Z', endsAt: '2099-01-02T08:00:00.000Z' };
  expect((await aarav.post(`${path}/events`, event)).status).toBe(403);
  expect((await layla.post(`${path}/events`, { ...event, endsAt: '2099-01-02T05:00:00.000Z' })).status).toBe(400);
  const own = `${path}/events/${(await layla.post(`${path}/events`, event)).data.event._id}`;
  expect((await yuki.post(`${own}/rsvp`, { status: 'going' })).status).toBe(403);
  for (const status of ['interested', 'going']) await aarav.post(`${own}/rsvp`, { status });
  // goingCount and status aren't fields of SentEvent and are dropped, while the null end clears
  // the old one.
  await layla.call('PATCH', own, { ...event, endsAt: null, goingCount: 50, status: 'cancelled' });
  expect((await aarav.get(`${path}/events`)).data.events).toMatchObject([
    { endsAt: null, goingCount: 1, interestedCount: 0, myRsvp: 'going', status: 'scheduled' },
  ]);
});
