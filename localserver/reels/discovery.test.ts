// @vitest-environment node
import { afterAll, beforeAll, expect, test } from 'vitest';
import { deviceOf } from '../core/testClient';
import { blankPost } from '../feed/model';
import { publish } from '../feed/posts';
import { block } from '../profile/relations';
import { startServer } from '../server';
import { matching } from './searching';

/**
 * One server and one world for the whole file. The tests build on each other: the history test
 * expects the term searched before it, and the block comes last because it isn't undone.
 */
const server = await startServer();
const { world } = server;
const [layla, mei] = [deviceOf(server, 'layla-phone'), deviceOf(server, 'mei-phone')];
const [laylaId, meiId] = ['layla', 'mei'].map((name) => world.findByLogin(`${name}@plendi.example`)!._id);
beforeAll(() => Promise.all([layla.login('layla@plendi.example'), mei.login('mei@plendi.example')]));
afterAll(server.close);

/**
 * Scope `all` is the one that writes to the search history, which the later tests count on.
 * Encoding keeps a `#` from cutting off the query.
 */
const search = async (device: typeof mei, q: string) =>
  (await device.get(`/apis/discovery/search?scope=all&q=${encodeURIComponent(q)}`)).data;

// Covers spelling variants of Arabic letters, a space against an underscore, case and accents. The
// `mar` row fixes the order: start of the text, then start of a word, then inside one. A lone `#`
// finds nothing.
test.each([
  ['ابوظبي', ['أبوظبي'], ['أبوظبي']],
  ['كره القدم', ['كرة_القدم', 'كرة'], ['كرة_القدم']],
  ['#CAFE', ['Café', 'tea'], ['Café']],
  ['mar', ['Omar', 'Dubai Marina', 'Maria'], ['Maria', 'Dubai Marina', 'Omar']],
  ['#', ['anything'], []],
])('"%s" among %j finds %j', (query, texts, found) => {
  expect(matching(texts, query, (text) => text)).toEqual(found);
});

test('a post that somebody may not see is in none of their results, counts and suggestions', async () => {
  publish(world, { ...blankPost(laylaId), caption: 'Just for me #zzdiary', audience: 'onlyMe' });
  // The author still finds it, which shows that the zeros below come from the audience and not
  // from a failed search.
  expect((await search(layla, 'zzdiary')).counts).toMatchObject({ posts: 1, hashtags: 1 });
  expect((await search(mei, 'zzdiary')).counts).toMatchObject({ posts: 0, hashtags: 0 });
  expect((await mei.get('/apis/discovery/hashtags/zzdiary')).data).toMatchObject({ posts: 0, topPosts: [] });
  // Nor is what two people searched for offered to others.
  expect((await mei.get('/apis/discovery/search/suggest?q=zzd')).data.suggestions).toEqual([]);
});

test('a term is kept once, and only its owner can remove it', async () => {
  // One after the other, as the order is what is tested. The last `oasis` replaces `Oasis` and
  // moves to the top.
  for (const term of ['Oasis', 'sea', 'oasis']) await search(layla, term);
  const { history } = (await layla.get('/apis/discovery/search/history')).data;
  expect(history.slice(0, 3).map(({ term }: { term: string }) => term)).toEqual(['oasis', 'sea', 'zzdiary']);
  expect((await mei.call('DELETE', `/apis/discovery/search/history/${history[0]._id}`)).status).toBe(404);
  await mei.call('DELETE', '/apis/discovery/search/history');
  expect((await layla.get('/apis/discovery/search/history')).data.history).toEqual(history);
});

test('after a block neither finds the other, or their posts', async () => {
  publish(world, { ...blankPost(laylaId), caption: 'zzopen' });
  const found = async () => [
    (await search(mei, 'Layla Haddad')).users.length,
    (await search(mei, 'zzopen')).posts.length,
    (await search(layla, world.person(meiId)!.name)).users.length,
  ];
  // Without these ones, the zeros after the block would prove nothing.
  expect(await found()).toEqual([1, 1, 1]);
  // Blocked from one side only, yet both sides must lose sight of each other.
  block(world, laylaId, meiId);
  expect(await found()).toEqual([0, 0, 0]);
});
