// @vitest-environment node
import { afterAll, expect, test } from 'vitest';
import { signedInDevice } from '../core/testClient';
import { blankPost } from '../feed/model';
import { posts } from '../feed/posts';
import { startServer } from '../server';
import { accounts, billingOf, spend } from './billing';
import { campaignsOf, creativeOf, hasBudgetLeft } from './campaigns';

/**
 * All tests share this server and its world, so what one of them spends, requests or edits is
 * still there for the next.
 */
const server = await startServer();
afterAll(server.close);
const { world } = server;

const as = (name: string) => signedInDevice(server, name);

test('only a paid top-up is credited, once, and to whoever began it', async () => {
  const [aarav, mei] = [await as('aarav'), await as('mei')];
  const { paymentIntentId } = (await aarav.post('/apis/ads/v2/billing/payment-intent', { amountMinor: 2500 })).data;
  // Confirms as the one who began the payment unless another device is given, which is how
  // somebody else's attempt is tried below.
  const confirm = (device = aarav) => device.post('/apis/ads/v2/billing/confirm', { paymentIntentId });
  expect((await confirm()).status).toBe(409);
  await aarav.post(`/test/intents/${paymentIntentId}`, { outcome: 'declined' });
  expect((await confirm()).status).toBe(409);
  await aarav.post(`/test/intents/${paymentIntentId}`, { outcome: 'paid' });
  expect((await confirm(mei)).status).toBe(404);
  // The second confirmation answers with the same 2500 and not with 5000, so repeating it adds no
  // money.
  expect([(await confirm()).data, (await confirm()).data]).toEqual([{ balanceMinor: 2500 }, { balanceMinor: 2500 }]);
  expect((await mei.post('/apis/ads/v2/billing/payment-method', { paymentMethodId: 'pm_made_up' })).status).toBe(404);
});

test('a prepaid balance is the sum of its transactions, and campaigns stop when it is spent', () => {
  const [{ _id: layla }] = world.people;
  // Spends exactly what is there, which brings the balance to zero without going below it.
  spend(world, layla, billingOf(world, layla).balanceMinor);
  expect(campaignsOf(world).find(({ owner }) => owner === layla)!.status).toBe('BILLING_HOLD');
  // Goes through all accounts in the world, so the seeded ones have to add up as well. Those that
  // pay afterwards are left out.
  for (const { postpaid, balanceMinor, transactions } of accounts(world).billing.values())
    if (!postpaid) expect(transactions.reduce((sum, { amountMinor }) => sum + amountMinor, 0)).toBe(balanceMinor);
});

test('one key makes one payout, within what an approved partner has', async () => {
  const [luca, kwame] = [await as('luca'), await as('kwame')];
  const ask = (amountMinor: number, requestKey: string, device = luca) =>
    device.post('/apis/creator-partners/payouts', { amountMinor, requestKey });
  // Luca starts with 83,375 available, so 80,000 fits and leaves 3375. The 25,000 already
  // requested and these 80,000 make the 105,000 held at the end.
  const { payout } = (await ask(80_000, 'a')).data;
  expect((await ask(80_000, 'a')).data.payout._id).toBe(payout._id);
  // In turn: a known key with another amount, more than the 3375 left, less than the smallest
  // payout, and a partner who is suspended.
  const refused = [await ask(10_000, 'a'), await ask(10_000, 'b'), await ask(3000, 'c'), await ask(10_000, 'd', kwame)];
  expect(refused.map(({ status }) => status)).toEqual([409, 400, 400, 403]);
  // A payout is looked up among the caller's own, so another person's is simply not found.
  expect((await kwame.post(`/apis/creator-partners/payouts/${payout._id}/cancel`)).status).toBe(404);
  expect((await luca.get('/apis/creator-partners/me')).data.partner).toMatchObject({
    availableMinor: 3375,
    heldMinor: 105_000,
  });
});

test('an ad runs while its post is public, its budget lasts and its end has not come', async () => {
  const [dune, mei] = [await as('dune'), await as('mei')];
  const running = campaignsOf(world).filter(({ status }) => status === 'ACTIVE');
  expect(running.filter((one) => !hasBudgetLeft(one) || !creativeOf(world, one.ads[0]))).toEqual([]);

  // The caption doubles as the marker that is searched for in the delivered answer.
  const post = { ...blankPost(world.findByLogin('dune@plendi.example')!._id), caption: 'Only words' };
  posts(world).all.unshift(post);
  const campaign = running.find(({ owner }) => owner === post.author)!;
  const [adSet] = campaign.adSets;
  const ad = { ...campaign.ads[0], creativeType: 'EXISTING_POST', existingContentId: post._id } as const;
  // The file path has to go, because an uploaded file would be shown instead of the post. The ad
  // is copied from a running one and so is approved already.
  campaign.ads = [{ ...ad, mediaPath: undefined }];
  const page = { content: [], organicCount: 100 };
  const delivered = async () => JSON.stringify((await mei.post('/apis/ads/v2/delivery/feed', page)).data);
  expect(await delivered()).toContain('Only words');

  // Hiding the post stops the running ad and also forbids making a new one from it.
  post.audience = 'onlyMe';
  expect(await delivered()).not.toContain('Only words');
  expect((await dune.post(`/apis/ads/v2/adsets/${adSet._id}/ads`, ad)).status).toBe(403);
  // Public again, so that below only the budget or the end can be what stops the ad.
  post.audience = undefined;

  // A daily budget equal to what today has cost is already used up, since spending must be below
  // it. The end comes second because it completes the campaign for good, which would hide whether
  // the budget had stopped it.
  for (const limit of [{ dailyBudgetMinor: campaign.days.at(-1)!.spendMinor }, { endAt: adSet.startAt }]) {
    campaign.adSets = [{ ...adSet, ...limit }];
    expect(await delivered()).not.toContain('Only words');
  }
  expect(campaign.status).toBe('COMPLETED');
});
