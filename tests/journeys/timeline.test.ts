import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { posts } from '../../localserver/feed/posts';
import { button, logIn, newDevice, pathOf, server } from './walk';

const TIMELINE = '/apis/feed/timeline';

const callsTo = (path: string) => server.world.calls.filter((call) => call.path === path);

/** Turns the wheel until something stands in the upper half, or is the last thing: rows far away aren't drawn. */
async function scrollTo(page: Page, wanted: Locator, lowest = 450) {
  await page.mouse.move(195, 500);
  await expect
    .poll(
      async () => {
        const box = await wanted.evaluateAll(([first]) => first && { y: first.getBoundingClientRect().y });
        if (box && box.y > 60 && box.y < lowest) return true;
        await page.mouse.wheel(0, box && box.y <= 60 ? -150 : box ? 150 : 400);
        return false;
      },
      { timeout: 30_000, interval: 60 },
    )
    .toBe(true);
}

test('a reader goes through the timeline while the server has its moods', { timeout: 120_000 }, async () => {
  const { all } = posts(server.world);
  const omar = server.world.people.find((person) => person.name.startsWith('Omar'))!;
  const [passedOn] = all;
  const plain = {
    ...passedOn,
    media: [],
    reactions: new Map(),
    otherReactions: { like: 40 },
    comments: [],
    shares: 0,
    original: undefined,
    author: omar._id,
  };
  const clip = all.flatMap((post) => post.media).find((medium) => medium.type === 'video')!;
  const page1 = ['Good morning, Creek', 'Nobody needs this one', 'Look at that', 'The wind again', 'Fifth'].map(
    (caption, index) => ({
      ...plain,
      _id: `journey${index}`,
      caption,
      at: Date.now() - index,
      original: index === 2 ? passedOn._id : undefined,
      media: index === 3 ? [clip] : [],
    }),
  );
  all.unshift(...page1);

  const page = await newDevice();
  await logIn(page);
  const device = (await page.evaluate(() => localStorage.getItem('device-id')))!;
  const answerNext = (path: string, status: number) => server.world.answerNext(path, { device, status });

  // A reaction that the server refuses is taken back.
  const react = '/apis/engagement/posts/journey0/react';
  await scrollTo(page, page.getByText('Good morning, Creek'));
  const refuse = server.world.hold(react, { device, status: 500 });
  await button(page, 'Like').first().click();
  await page.getByText('You and 40 others').waitFor();
  refuse();
  await page.getByText('You and 40 others').waitFor({ state: 'detached' });
  await button(page, 'Like').first().click();
  await page.getByText('You and 40 others').waitFor();
  expect(callsTo(react)).toHaveLength(2);

  // What is hidden is gone, and stays so when its place is drawn anew.
  await scrollTo(page, page.getByText('Nobody needs this one'));
  await button(page, 'Post options').nth(1).click();
  await page.getByRole('menuitem', { name: 'Hide post' }).click();
  await page.getByText('Nobody needs this one').waitFor({ state: 'detached' });

  // The ad stands below the third post, where the server wants it.
  await scrollTo(page, page.getByText('Sponsored', { exact: true }));
  const yOf = async (text: string) => (await page.getByText(text, { exact: true }).first().boundingBox())!.y;
  expect(await yOf('Look at that')).toBeLessThan(await yOf('Sponsored'));
  expect(await yOf('Sponsored')).toBeLessThan(await yOf('The wind again'));
  await expect
    .poll(() => JSON.stringify(callsTo('/apis/ads/v2/events').map((call) => call.body)), { timeout: 10_000 })
    .toContain('AD_IMPRESSION');

  // A video plays when it is pressed, and is a picture again once it has left.
  const playing = page.locator('video');
  await scrollTo(page, button(page, 'Play'));
  expect(await playing.count()).toBe(0);
  await button(page, 'Play').first().click();
  await playing.waitFor();
  await page.mouse.wheel(0, 900);
  await expect.poll(() => playing.count()).toBe(0);

  // A page that fails is asked for once, until somebody wants it again; a list that has expired ends there.
  answerNext(TIMELINE, 500);
  answerNext(TIMELINE, 410);
  await scrollTo(page, page.getByText("Couldn't load more posts"), 800);
  for (let turn = 0; turn < 6; turn += 1) {
    await page.mouse.wheel(0, turn % 2 ? 900 : -900);
    await page.waitForTimeout(100);
  }
  // How many pages had come before depends on how far the list had drawn ahead.
  const sinceFailure = () => callsTo(TIMELINE).slice(callsTo(TIMELINE).findIndex((call) => call.status === 500));
  expect(sinceFailure().map((call) => call.status)).toEqual([500]);
  await button(page, 'Try again').click();
  await page.getByText("You're all caught up").waitFor();
  expect(sinceFailure()[1].query.cursor).toBe(sinceFailure()[0].query.cursor);
  await button(page, 'Refresh').click();
  await page.getByText("What's on your mind?").waitFor();
  await expect.poll(() => sinceFailure()[2]?.query).toEqual({ limit: '10' });

  // The post that another passes on opens by itself.
  await scrollTo(page, page.getByText('Look at that'));
  expect(await page.getByText('Nobody needs this one').count()).toBe(0);
  await page.getByText(passedOn.caption.slice(0, 20)).first().click();
  await expect.poll(() => pathOf(page)).toBe('/PostDetail');
  await page.goBack();
  await page.getByText('Look at that').waitFor();

  // The server knows what was read.
  await expect
    .poll(() => JSON.stringify(callsTo('/apis/feed/events').map((call) => call.body)), { timeout: 10_000 })
    .toContain('"contentId":"journey2"');
});

test('sixty comments, opened from the timeline, scroll by wheel above their field', async () => {
  const { all } = posts(server.world);
  const [, omar] = server.world.people;
  const comments = Array.from({ length: 60 }, (_, index) => ({
    _id: `comment${index}`,
    author: omar._id,
    message: `Remark ${index + 1}`,
    at: Date.now() - index * 1000,
    likes: new Set<string>(),
    otherLikes: 0,
  }));
  all.unshift({ ...all[0], _id: 'discussed', author: omar._id, at: Date.now(), comments });

  const page = await newDevice();
  await logIn(page);
  await scrollTo(page, button(page, '60 comments'), 700);
  await button(page, '60 comments').first().click();
  await page.getByText('Remark 1', { exact: true }).waitFor();
  // The sheet shows the newest fifty.
  const last = page.getByText('Remark 50', { exact: true });
  await scrollTo(page, last, 740);
  const field = page.getByLabel('Write a comment...');
  expect((await last.boundingBox())!.y).toBeLessThan((await field.boundingBox())!.y);
  await field.click();
});

const drags = {
  mouse: async (page: Page, x: number, from: number, to: number) => {
    await page.mouse.move(x, from);
    await page.mouse.down();
    await page.mouse.move(x, to, { steps: 10 });
    await page.mouse.up();
  },
  finger: async (page: Page, x: number, from: number, to: number) => {
    const browser = await page.context().newCDPSession(page);
    await browser.send('Emulation.setTouchEmulationEnabled', { enabled: true });
    await browser.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y: from }] });
    for (let y = from; y <= to; y += 20)
      await browser.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y }] });
    await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  },
};

test.each(['mouse', 'finger'] as const)('pulled down by %s, the timeline brings what is new', async (by) => {
  const { all } = posts(server.world);
  const page = await newDevice();
  await logIn(page);
  await button(page, 'Post options').first().waitFor();
  const caption = `New since the ${by} came`;
  all.unshift({ ...all[0], _id: `new-${by}`, at: Date.now(), caption, comments: [] });

  // The pull begins on a button, and is no press of it.
  const { x, y } = (await page.getByText("What's on your mind?").boundingBox())!;
  await drags[by](page, x + 20, y + 10, y + 210);
  await page.getByText(caption).waitFor();
  expect(pathOf(page)).toBe('/HomeDodovu');
});
