import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { posts } from '../../localserver/feed/posts';
import { storedSession } from '../../tools/signIn';
import { browser, button, server, shown, tapNew } from './walk';

const viewport = { width: 390, height: 844 };

async function drag(page: Page, box: Locator, right: number, down: number) {
  await box.hover({ position: { x: 20, y: 10 } });
  const { x, y } = (await box.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + 20 + right, y + 10 + down, { steps: 5 });
  await page.mouse.up();
}

/** Runs in the page: the part of two pictures' colour values that clearly differ, drawn at one size. */
async function differing([addresses, width, height]: readonly [string[], number, number]) {
  const values: Uint8ClampedArray[] = [];
  for (const address of addresses) {
    const picture = await createImageBitmap(await (await fetch(address)).blob());
    const pen = new OffscreenCanvas(width, height).getContext('2d')!;
    pen.imageSmoothingQuality = 'high';
    pen.drawImage(picture, 0, 0, width, height);
    values.push(pen.getImageData(0, 0, width, height).data);
  }
  return values[0].filter((value, index) => Math.abs(value - values[1][index]) > 40).length / values[0].length;
}

test('what is dragged and retyped on the canvas by night reaches the server as it was seen', async () => {
  const page = await browser.newPage({ viewport, deviceScaleFactor: 2 });
  page.setDefaultTimeout(30_000);
  await page.addInitScript(
    ([values, picture]) => {
      Object.assign(localStorage, values, { 'appearance:mode': 'dark' });
      globalThis.plendiStart = { name: 'NewReelcamera', params: { picture } };
    },
    [await storedSession(server.url), `${server.url}/uploads/posts/balloons.jpg`] as const,
  );
  await page.goto(server.url);
  await button(page, 'Filters').click();
  await shown(page, 'Midnight').click();

  const field = page.getByLabel('Start typing');
  await button(page, 'Text').click();
  await field.fill('صباح الخر');
  await page.getByLabel('Background').click();
  await button(page, 'Done').click();
  await drag(page, page.getByLabel('صباح الخر'), -40, -200);
  await button(page, 'Text').click();
  await field.fill('Small');
  await drag(page, page.getByRole('slider'), 0, 300);
  await button(page, 'Done').click();
  // Correcting the first text gives it neither the size nor the background of the second.
  await page.getByLabel('صباح الخر').click();
  await field.fill('صباح الخير 🎈');
  expect(await page.getByLabel('Background').isChecked()).toBe(true);
  await button(page, 'Done').click();

  await button(page, 'Stickers').click();
  await button(page, 'Sticker 4').click();
  await drag(page, page.getByLabel('Sticker', { exact: true }), 90, 120);
  const clip = (await page.locator('canvas').first().boundingBox())!;
  const seen = await page.screenshot({ clip });
  await button(page, 'Next: add a caption and share').click();
  await tapNew(page, 'Share Now');
  await page.getByLabel('Home feed').waitFor();

  const sent = server.world.callsTo('/api/videoprocessing/export-music-audio')[0].body as Record<string, string>;
  const scale = clip.width / viewport.width;
  const moved = (x: number, y: number, right: number, down: number) => ({
    x: expect.closeTo(x + right / scale, 0),
    y: expect.closeTo(y + down / scale, 0),
  });
  expect(JSON.parse(sent.textoverlays)).toMatchObject([
    { text: 'صباح الخير 🎈', ...moved(97.5, 422, -40, -200), fontSize: 40 },
    { text: 'Small', x: 98, y: 422, fontSize: 12 },
  ]);
  expect(JSON.parse(sent.emojioverlays)).toMatchObject([{ ...moved(145, 372, 90, 120), size: 100 }]);
  const pictures = [`data:image/png;base64,${seen.toString('base64')}`, `/${posts(server.world).all[0].media[0].url}`];
  const part = await page.evaluate(differing, [pictures, Math.round(clip.width), Math.round(clip.height)] as const);
  expect(part).toBeLessThan(0.002);
});
