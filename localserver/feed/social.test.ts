// @vitest-environment node
import { afterAll, beforeAll, expect, test } from 'vitest';
import { seedId } from '../core/people';
import { deviceOf } from '../core/testClient';
import { startServer } from '../server';

/**
 * One server, started while this module loads, serves the whole file, so what one test leaves
 * behind (a hidden post, a comment, a block) is still there for the tests below it. New tests
 * should compare with what they read first rather than with fixed totals.
 */
const server = await startServer();
const layla = deviceOf(server, 'layla-phone');
const mei = deviceOf(server, 'mei-phone');
/**
 * Filled in by beforeAll, so it can be used inside test bodies but not in the test.each table,
 * which is built before any hook runs.
 */
let me: { _id: string };
beforeAll(async () => {
  me = (await layla.login('layla@plendi.example')).usersdata;
  await mei.login('mei@plendi.example');
});
afterAll(server.close);

/**
 * Built from a seeded id and not from a reply of the server, which lets the test.each table use it
 * before anybody has logged in.
 */
const FIRST = `/apis/engagement/posts/${seedId(2, 1)}`;

/** Does something as if it were so many minutes later. */
async function later<Result>(minutes: number, act: () => Promise<Result>) {
  // Keeps the real clock for two uses: the replacement calls it, and the finally block puts it
  // back. Only Date.now is moved; a bare new Date() still gives the real time.
  const now = Date.now;
  Date.now = () => now() + minutes * 60_000;
  try {
    // The await matters. Returning the bare promise would run the finally block at once, and the
    // request would then be handled with the clock already set back.
    return await act();
  } finally {
    // Restored after a failure too, or every later test would run in the shifted time.
    Date.now = now;
  }
}

/**
 * Follows the cursors in pages of 50 until hasMore is false and returns the ids in the order they
 * came. The optional change runs between two pages, so a test can alter the feed while a reading
 * is under way.
 */
async function readTimeline(change?: (page: number) => Promise<unknown>) {
  const ids: string[] = [];
  let cursor = '';
  for (let page = 1; ; page += 1) {
    const { data } = await layla.get(`/apis/feed/timeline?limit=50${cursor && `&cursor=${cursor}`}`);
    ids.push(...data.items.map((item: { id: string }) => item.id));
    if (!data.hasMore) return ids;
    cursor = data.nextCursor;
    // Comes after the next cursor has been taken and before it is used. It isn't called after the
    // last page, where the loop has already returned.
    await change?.(page);
  }
}

test('a timeline read to its end has every post once, whatever is posted, deleted and hidden meanwhile', async () => {
  const before = await readTimeline();
  expect(before.length).toBeGreaterThan(300);
  // A Set drops repeats, so equal sizes mean that no post came twice.
  expect(new Set(before).size).toBe(before.length);
  // With 50 posts a page, index 49 is the last post of page one. It has been read by the time it
  // is hidden, so the running reading must still equal the first one, and only a new reading lacks
  // it.
  const gone = before[49];
  const after = await readTimeline(async (page) => {
    if (page !== 1) return;
    await mei.post('/apis/feed/posts', { posttype: 'Post', caption: 'Fresh from the balcony' });
    await layla.post('/apis/safety/hide-post', { postId: gone });
  });
  expect(after).toEqual(before);
  expect(await readTimeline()).not.toContain(gone);
});

test('cursors end with their time and belong to one reader and one list', async () => {
  const { nextCursor } = (await layla.get('/apis/feed/timeline?limit=10')).data;
  // A cursor isn't used up by reading. The same one is sent four times here, so the refusals below
  // come from the reader, the list and the clock.
  expect((await layla.get(`/apis/feed/timeline?cursor=${nextCursor}`)).status).toBe(200);
  expect((await mei.get(`/apis/feed/timeline?cursor=${nextCursor}`)).status).toBe(410);
  expect((await layla.get(`/apis/feed/reels?cursor=${nextCursor}`)).status).toBe(410);
  // Cursors last 30 minutes, so 31 is just past the end.
  expect((await later(31, () => layla.get(`/apis/feed/timeline?cursor=${nextCursor}`))).status).toBe(410);
});

test('the same reaction again takes it back, another one replaces it', async () => {
  const react = async (type: string) => (await layla.post(`${FIRST}/react`, { userId: me._id, type })).data;
  const like = await react('like');
  const love = await react('love');
  const none = await react('love');
  // If the first like brings the total to 8, love keeps it at 8 with one like fewer, and love
  // again brings it to 7 with no reaction of Layla's left.
  expect([like.myReaction, love.myReaction, none.myReaction]).toEqual(['like', 'love', null]);
  expect(love.total).toBe(like.total);
  expect(love.counts.like).toBe(like.counts.like - 1);
  expect(none.total).toBe(like.total - 1);
});

test('an answer to an answer joins the same thread and names whom it answers', async () => {
  const {
    data: { comment: first },
  } = await mei.post(`${FIRST}/comments`, { message: 'Is there a bus? @layla.haddad' });
  const {
    data: { comment: reply },
  } = await layla.post(`${FIRST}/comments`, { message: 'No, but a camel.', parentId: first._id });
  // Sent with the id of the reply as its parent, but stored under the first comment: threads are
  // one level deep, and replyTo keeps the name of the person answered.
  const {
    data: { comment: second },
  } = await mei.post(`${FIRST}/comments`, { message: 'Deal.', parentId: reply._id });
  expect(first.mentions[0].name).toBe('Layla Haddad');
  expect(second).toMatchObject({ parentId: first._id, replyTo: { name: 'Layla Haddad' } });
  // Fetches the thread anew at each call, so it shows the state before and after the deletion.
  const thread = async () =>
    (await layla.get(`${FIRST}/comments?limit=50&replies=10`)).data.comments.find(
      (one: { _id: string }) => one._id === first._id,
    );
  expect((await thread()).replies.map((one: { message: string }) => one.message)).toEqual([
    'No, but a camel.',
    'Deal.',
  ]);
  // Layla may not remove Mei's comment; the next call, by Mei herself, may.
  expect((await layla.call('DELETE', `${FIRST}/comments/${first._id}`)).status).toBe(403);
  await mei.call('DELETE', `${FIRST}/comments/${first._id}`);
  // A deleted comment with answers stays as an empty shell to hold them. The two empty objects
  // match whatever the replies contain, but there must be exactly two.
  expect(await thread()).toMatchObject({ deleted: true, message: '', replies: [{}, {}] });
});

test('feed ads bring cards at their slots and video ads for the posts that can hold them', async () => {
  const { items } = (await layla.get('/apis/feed/timeline?limit=10')).data;
  // The list keeps one entry for each post, with null where there is no video, so that places in
  // it still agree with places in the feed.
  const content = items.map((item: any) =>
    item.media.some((medium: any) => medium.type === 'video') ? { id: item.id, type: 'POST' } : null,
  );
  // Drops the nulls and leaves the ids of the posts with a video, in feed order.
  const hosts = content.flatMap((one: any) => one?.id ?? []);
  const ask = async () =>
    (
      await layla.post('/apis/ads/v2/delivery/feed', {
        organicCount: 10,
        adsThisSession: 0,
        content,
        platform: 'android',
      })
    ).data.ads;
  const ads = await ask();
  const cards = ads.filter((ad: any) => ad.creativeType === 'EXISTING_POST');
  const videos = ads.filter((ad: any) => ad.creativeType !== 'EXISTING_POST');
  expect(cards.map((ad: any) => ad.slot)).toEqual([3, 8]);
  expect(videos.map((ad: any) => ad.hostContentId)).toEqual(hosts);
  // Without this, the comparison above would also pass with no videos at all.
  expect(hosts.length).toBeGreaterThan(1);

  const seen = { deliveryId: cards[0].deliveryId, eventType: 'AD_IMPRESSION', viewableFraction: 0.5, viewableMs: 1000 };
  const tell = async (device: typeof layla, event: object) =>
    (await device.post('/apis/ads/v2/events', { events: [event] })).data.accepted;
  // The calls are awaited one after another, and their order counts: 900 ms is too short to be an
  // impression, 1000 ms is accepted, the same event again is not, and Mei can't report on a
  // delivery made to Layla.
  expect([
    await tell(layla, { ...seen, viewableMs: 900 }),
    await tell(layla, seen),
    await tell(layla, seen),
    await tell(mei, { ...seen, eventType: 'AD_CLICK' }),
  ]).toEqual([0, 1, 0, 0]);
  await tell(layla, { deliveryId: cards[0].deliveryId, eventType: 'AD_HIDE' });
  // Asks three times, so that one lucky answer without the hidden ad doesn't pass. The name covers
  // the clock helper within this test.
  const later = [...(await ask()), ...(await ask()), ...(await ask())].map((ad: any) => ad._id);
  expect(later).not.toContain(cards[0]._id);
});

test('private accounts are asked first, and show nothing until they agree', async () => {
  const rania = deviceOf(server, 'rania-phone');
  const { _id } = (await rania.login('rania@plendi.example')).usersdata;
  // Rania looks up a post of her own, since Layla can't see any of them yet.
  const hers = (await rania.get('/apis/feed/home?limit=100')).data.items.find((post: any) => post.isOwner)._id;
  const see = async () => (await layla.get(`/apis/postreel/post/${hers}`)).status;
  expect((await layla.post('/apis/profile/follow', { targetId: _id })).data.status).toBe('requested');
  expect(await see()).toBe(404);
  await rania.post('/apis/privacy/follow-requests/respond', { requesterId: me._id, action: 'accept' });
  expect(await see()).toBe(200);
  // The block outweighs the follow accepted just before, so the post is gone for Layla again.
  await rania.post('/apis/safety/block', { targetId: me._id });
  expect(await see()).toBe(404);
});

test.each([
  ['POST', `${FIRST}/react`, { type: 'like' }, 403],
  ['POST', '/apis/safety/hide-post', { postId: seedId(2, 2) }, 403],
  ['GET', '/apis/feed/stories', undefined, 403],
  ['DELETE', `/apis/posting/posts/${seedId(2, 1)}`, undefined, 403],
])('%s %s for somebody else is refused', async (method, path, body, status) => {
  const other = seedId(1, 2);
  // Calls with a body name the other user in it, the rest in the query; both ways have to be
  // refused.
  const answer = await (body
    ? layla.call(method, path, { ...body, userId: other })
    : layla.call(method, `${path}?userId=${other}`));
  expect(answer.status).toBe(status);
});

test('a campaign without funds waits for them, and runs once it is approved', async () => {
  const post = (path: string, body?: object) => mei.post(`/apis/ads/v2/${path}`, body);
  const {
    content: [content],
  } = (await mei.get('/apis/ads/v2/promotable')).data;
  const { campaign } = (await post('campaigns', { name: 'Plants', objective: 'REACH' })).data;
  const { adSet } = (
    await post(`campaigns/${campaign._id}/adsets`, {
      name: 'Plants',
      budgetType: 'DAILY',
      dailyBudget: 2000,
      startAt: new Date(),
      placementMode: 'AUTOMATIC',
    })
  ).data;
  const creative = {
    creativeType: 'EXISTING_POST',
    skipMode: 'SKIPPABLE',
    existingContentId: content._id,
    headline: 'Plants',
    ctaType: 'VIEW_PROFILE',
    destinationType: 'INTERNAL_PROFILE',
    destinationValue: '',
  };
  const { ad } = (await post(`adsets/${adSet._id}/ads`, creative)).data;
  expect(await post(`ads/${ad._id}/submit`)).toMatchObject({ status: 402, data: { reason: 'INSUFFICIENT_FUNDS' } });
  const { paymentIntentId } = (await post('billing/payment-intent', { amountMinor: 2000 })).data;
  // Mei's payment doesn't exist for Layla, hence 404 and not 403.
  expect((await layla.post('/apis/ads/v2/billing/confirm', { paymentIntentId })).status).toBe(404);
  await mei.post(`/test/intents/${paymentIntentId}`, { outcome: 'paid' });
  await post('billing/confirm', { paymentIntentId });
  // This is the second confirmation of one payment. The balance must stay at 2000 and not grow to
  // 4000.
  expect((await post('billing/confirm', { paymentIntentId })).data.balanceMinor).toBe(2000);
  expect((await post(`ads/${ad._id}/submit`)).status).toBe(200);
  const active = async () => (await mei.get('/apis/ads/v2/campaigns?status=ACTIVE')).data.campaigns.length;
  // A submitted ad isn't running at once: no campaign is active now, and one is a minute later.
  // The array is evaluated from left to right, so the first count is taken on the real clock.
  expect([await active(), await later(1, active)]).toEqual([0, 1]);
});
