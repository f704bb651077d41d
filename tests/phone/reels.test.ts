import { expect, test } from 'vitest';
import { posts, recordOf } from '../../localserver/feed/posts';
import { openApp, server } from './openApp';

test('a reel plays alone and gets a gift; a story with a look and music is answered', async () => {
  const { world } = server;
  const [me] = world.people;
  const phone = await openApp();
  await phone.open('ShowReel');
  await phone.see('@Sunita Gurung');
  expect(phone.ask('videos')).toMatchObject([{ playing: true, muted: false }]);
  const coins = me.coins;
  await phone.press('Give stars');
  await phone.pressNew('Heart');
  await phone.see('Sent Heart');
  expect(me.coins).toBe(coins - 10);

  const story = posts(world).all.find((post) => post.effects?.filterName === 'noir')!;
  await phone.open('StoryViewer', { itemdata: [recordOf(world, me, story)] });
  await phone.type('Reply', 'Beautiful');
  await phone.settle();
  expect(phone.ask('videos')).toMatchObject([{ playing: false, muted: true }]);
  await phone.press('Send reply');
  await phone.see('Reply sent');
  const { props: place } = phone.ask('nodes').findLast(({ props }: any) => props.bottom > 0);
  expect(place.bottom, 'The toast lies behind the keyboard').toBeGreaterThan(300);
  expect(story.viewers.has(me._id)).toBe(true);
});
