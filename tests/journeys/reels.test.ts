import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { posts } from '../../localserver/feed/posts';
import { pictureOf } from '../../localserver/feed/seed';
import { DOUBLE_TAP } from '../../src/ui/doubleTap';
import { button, logIn, newDevice, server } from './walk';

const patience = { timeout: 20_000 };

/** The videos on the screen: how far each lies from the top, and whether it can be heard. */
const players = (page: Page) =>
  page.locator('video:visible').evaluateAll((videos: HTMLVideoElement[]) =>
    videos.map((video) => ({
      file: video.src.split('/').pop(),
      top: Math.abs(video.getBoundingClientRect().top),
      heard: !video.paused && !video.muted,
    })),
  );

async function swipe(page: Page, from: [number, number], to: [number, number]) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: number[][]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y]) => ({ x, y })) });
  await touch('touchStart', from);
  for (const part of [0.3, 0.6, 1])
    await touch(
      'touchMove',
      [0, 1].map((axis) => from[axis] + (to[axis] - from[axis]) * part),
    );
  await touch('touchEnd');
}

test('reels by finger, wheel and key, a gift, a search, and a friend’s story', { timeout: 150_000 }, async () => {
  const { world } = server;
  const { all } = posts(world);
  const reels = all.filter((post) => post.kind === 'Reel');
  // On a busy machine a break would begin between two steps.
  world.answerNext('/apis/ads/v2/delivery/reels', { status: 200, body: { ads: [] }, times: 100 });
  const page = await newDevice();
  await logIn(page);
  const playsAlone = (index: number) =>
    expect
      .poll(() => players(page), patience)
      .toEqual([{ file: reels[index].media[0].url.split('/').pop(), top: 0, heard: true }]);

  await button(page, 'Reels').click();
  await playsAlone(0);
  await page.getByText('Four thousand feet above the dunes,').waitFor();
  await button(page, 'Give stars').click();
  await page.getByText('Lantern').waitFor();
  await page.waitForTimeout(DOUBLE_TAP + 50);
  await page.getByText('Lantern').click();
  await page.getByText('50 coins — 70 left').waitFor();

  await swipe(page, [150, 620], [150, 120]);
  await playsAlone(1);
  await page.mouse.move(150, 400);
  await page.mouse.wheel(0, 100);
  await playsAlone(2);
  await page.keyboard.press('ArrowDown');
  await playsAlone(3);

  await button(page, 'Search reels').click();
  await expect.poll(() => players(page), patience).toEqual([]);
  await page.goBack();
  await playsAlone(3);

  const story = all.find((post) => post.effects?.filterName === 'noir')!;
  const author = world.person(story.author)!;
  // The newest, so that its ring comes first; a photo with music stays long enough to be answered.
  all.unshift(...all.splice(all.indexOf(story), 1));
  Object.assign(story, { at: Date.now(), media: [pictureOf('dunes')] });
  await button(page, 'Home feed').click();
  await button(page, `${author.name}, new story`).click();
  await page.getByText('Slow Friday · Amina Okafor').waitFor();
  await page.getByLabel('Reply', { exact: true }).fill('What a sky');
  await page.keyboard.press('Enter');
  await page.getByText('Reply sent').waitFor();
  await expect.poll(() => story.viewers.has(world.people[0]._id), patience).toBe(true);
  await swipe(page, [200, 250], [210, 500]);
  await expect.poll(() => new URL(page.url()).pathname, patience).toBe('/HomeDodovu');
  await button(page, `${author.name}, new story`).waitFor({ state: 'detached' });

  // Her own ring is the only one left, with one story: deleting it closes the viewer.
  const others = all.filter((post) => post.kind !== 'Story');
  all.splice(0, all.length, Object.assign(story, { author: world.people[0]._id }), ...others);
  await page.reload();
  await button(page, 'View your story').click();
  await button(page, 'Delete story').click();
  await button(page, 'Delete').click();
  await button(page, 'Add your story').waitFor();
  expect(all).not.toContain(story);
});
