import { afterAll, expect, test } from 'vitest';
import { deviceOf } from '../core/testClient';
import { posts } from '../feed/posts';
import { startServer } from '../server';
import { gifts } from './gifts';

const server = await startServer();
afterAll(() => server.close());

test('a gift is paid once, by its sender, with coins that are there, for a reel that they may see', async () => {
  const { world } = server;
  const [me, other] = world.people;
  const layla = deviceOf(server, 'phone');
  await layla.login(me.email);
  me.coins = 50;
  const reels = posts(world).all.filter((post) => post.kind === 'Reel');
  const reel = reels.find((one) => one.author !== me._id && !one.stars)!;
  const giftId = gifts.find((gift) => gift.coinCost === 50)!._id;
  const give = (more: object = {}) => layla.post('/apis/reel/gift', { reelId: reel._id, giftId, quantity: 1, ...more });

  const refused: [object, number][] = [
    [{ userId: other._id }, 403],
    [{ quantity: 2 }, 402],
    [{ quantity: -1 }, 400],
    [{ giftId: 'none' }, 404],
    [{ reelId: reels.find((one) => one.author === me._id)!._id }, 400],
    [{ reelId: reels.find((one) => world.person(one.author)!.privacy === 'private')!._id }, 404],
  ];
  for (const [more, status] of refused) expect([more, (await give(more)).status]).toEqual([more, status]);

  expect((await give()).data).toMatchObject({ stars: 50, coinsSpent: 50, senderCoins: 0 });
  expect((await give()).status).toBe(402);
  expect((await layla.get('/apis/monetisation/wallet')).data.coins).toBe(0);
  expect((await layla.get(`/apis/monetisation/wallet?userId=${other._id}`)).status).toBe(403);
});
