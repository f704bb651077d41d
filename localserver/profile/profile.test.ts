/*
 * Checks over HTTP that privacy choices, blocks and ownership hold in profiles, lists, galleries
 * and contact matching. All tests share one server and one world, and nothing is reset between
 * them: settings, follows and blocks made by one are still there for the next.
 */
import { createHash } from 'node:crypto';
import { afterAll, expect, test } from 'vitest';
import { signedInDevice } from '../core/testClient';
import { startServer } from '../server';
import { block } from './relations';

const server = await startServer();
afterAll(() => server.close());

const signedIn = (name: string) => signedInDevice(server, name);
const [layla, james, mei] = [await signedIn('layla'), await signedIn('james'), await signedIn('mei')];

test("wall, lists and profile obey the owner's audiences", async () => {
  // James is not a close friend of Layla and his follow request still waits, so each of these
  // audiences shuts him out.
  const settings = { posts: 'closeFriends', followersList: 'nobody', bio: 'followers', profilePhoto: 'nobody' };
  await layla.post('/apis/privacy/settings', { settings });
  const wall = async (type: string) => (await james.get(`/apis/postreel/wall?userid=${layla._id}&type=${type}`)).data;
  expect(await wall('media')).toMatchObject({
    locked: true,
    posts: [],
    author: { image: '', viewerState: 'requested' },
  });
  // Reels have an audience of their own, which wasn't changed; the total only has to be other than
  // zero.
  expect(await wall('reels')).toMatchObject({ locked: false, total: expect.toSatisfy(Boolean) });
  expect((await james.get(`/apis/profile/${layla._id}/following`)).status).toBe(403);
  // The owner still sees her own list when its audience is "nobody".
  expect((await layla.get(`/apis/profile/${layla._id}/following`)).status).toBe(200);
  const { user } = (await james.get(`/apis/auth/getProfile?id=${layla._id}`)).data;
  expect([user.bio, user.image, user.email]).toEqual(['', '', undefined]);
});

test.each([
  ['private', { bio: 'nobody' }, 'requested'],
  ['private', { posts: 'everyone' }, 'requested'],
  ['public', { posts: 'followers' }, 'requested'],
  ['public', { stories: 'closeFriends' }, 'following'],
])('a follow of a %s account that has changed %j is "%s"', async (privacy, settings, status) => {
  // Clears the follow or request that the row before has left. The mode is then set before the
  // single area, so each row starts from that mode's audiences.
  await layla.post('/apis/profile/unfollow', { targetId: mei._id });
  await mei.post('/apis/privacy/settings', { privacy });
  await mei.post('/apis/privacy/settings', { settings });
  expect((await layla.post('/apis/profile/follow', { targetId: mei._id })).data.status).toBe(status);
});

test('who chose not to be found is not matched by their number', async () => {
  const [omar, noura] = server.world.people.slice(1, 3);
  // Has to match the server's recipe: the prefix, then the last nine digits. Separators aren't
  // stripped here, so the stored numbers must end in nine plain digits.
  const hashes = [omar, noura].map(({ mobileno }) =>
    createHash('sha256')
      .update(`plendi-phone-v1:${mobileno.slice(-9)}`)
      .digest('hex'),
  );
  // Without a number she would be missing from the result for the wrong reason.
  expect(noura.mobileno).toBeTruthy();
  expect((await layla.post('/apis/profile/contacts/match', { hashes })).data.people).toMatchObject([{ _id: omar._id }]);
});

test('who has blocked somebody is in none of their lists', async () => {
  const karak = server.world.findByLogin('karak@plendi.example')!;
  const followers = async () => JSON.stringify((await james.get(`/apis/profile/${karak._id}/followers`)).data);
  // Seen first, so that her absence later can only come from the block.
  expect(await followers()).toContain(mei._id);
  block(server.world, mei._id, james._id);
  expect(await followers()).not.toContain(mei._id);
  expect((await james.get(`/apis/profile/${mei._id}/followers`)).status).toBe(404);
});

test("a gallery and a photo are their owner's alone", async () => {
  const [name] = (await layla.get('/apis/gallery/get-gallery')).data.gallery;
  // The first names another user, the second a picture that isn't in James's own gallery, and the
  // third an email that isn't his.
  const answers = [
    await james.get(`/apis/gallery/get-gallery?userid=${layla._id}`),
    await james.call('DELETE', `/apis/gallery/delete-gallery?imageid=${name}`),
    await james.post('/apis/auth/updateProfileImageaws', { email: 'layla@plendi.example' }),
  ];
  expect(answers.map(({ status }) => status)).toEqual([403, 404, 403]);
});
