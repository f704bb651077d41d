import type { Page } from 'playwright-core';
import { expect, onTestFinished, test } from 'vitest';
import { posts } from '../../localserver/feed/posts';
import { CALL_FLAGS, launchBrowser } from '../../tools/browser';
import { watchCallMedia } from './callMedia';
import { button, logIn, newDevice, server, shown } from './walk';

const patience = { timeout: 20_000 };
const picture = (name: string) => `localserver/media/posts/${name}.jpg`;

async function choose(page: Page, label: string, files: string[]) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, label).click()]);
  await chooser.setFiles(files);
}

/** Fingers come down one after the other, move together, and lift. */
async function touch(page: Page, from: number[][], to: number[][]) {
  const screen = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: number[][]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y], id) => ({ x, y, id })) });
  for (let down = 1; down <= from.length; down += 1) await send('touchStart', from.slice(0, down));
  await send('touchMove', to);
  await send('touchEnd', []);
}

/** Runs in the page: the share of points in which two pictures differ plainly, leaving out where the tools lie. */
async function difference(addresses: string[]) {
  const [one, other] = await Promise.all(
    addresses.map(async (address) => {
      const context = Object.assign(new OffscreenCanvas(130, 250).getContext('2d')!, { imageSmoothingQuality: 'high' });
      context.drawImage(await createImageBitmap(await (await fetch(address)).blob()), 0, 0, 130, 250);
      return context.getImageData(0, 30, 130, 190).data;
    }),
  );
  return one.filter((value, at) => Math.abs(value - other[at]) > 40).length / one.length;
}

/** Runs in the page: notes how an uploaded clip plays, as it may be over before anybody asks. */
function noteWatching() {
  const note = ({ target }: Event) => {
    const { src, duration, parentElement } = target as HTMLVideoElement;
    if (!src.includes('/sent/') || 'watchedStory' in window) return;
    const look = getComputedStyle(parentElement!).filter;
    Object.assign(window, {
      watchedStory: { knowsItsLength: Number.isFinite(duration), look, texts: document.body.innerText },
    });
  };
  addEventListener('timeupdate', note, true);
}

test('a post and two stories reach a friend as they were made', { timeout: 180_000 }, async () => {
  const { world } = server;
  const { all } = posts(world);
  const [me, , , friend] = world.people;
  const withCamera = await launchBrowser(CALL_FLAGS);
  onTestFinished(() => withCamera.close());
  const [page, other] = await Promise.all([newDevice({ from: withCamera }), newDevice()]);
  await page.context().grantPermissions(['geolocation', 'camera', 'microphone']);
  await page.context().setGeolocation({ latitude: 25.08, longitude: 55.14 });
  const media = await watchCallMedia(page);
  await logIn(page);

  await shown(page, "What's on your mind?").click();
  // A keyboard leaves no more than this of a small phone.
  await page.setViewportSize({ width: 320, height: 330 });
  await page.getByRole('textbox').fill('Sunday with @aara');
  const mention = button(page, `Mention ${friend.name}`);
  const hiddenPart = async () => {
    const { y, height } = (await mention.boundingBox())!;
    return y + height - (await button(page, 'Photo/video').boundingBox())!.y;
  };
  await expect.poll(hiddenPart, patience).toBeLessThanOrEqual(0);
  await mention.click();
  await page.setViewportSize({ width: 390, height: 844 });
  await choose(page, 'Photo/video', ['dhow', 'marina', 'beach', 'karak', 'dates'].map(picture));
  await shown(page, '+1').waitFor();
  await button(page, 'Use your current location').click();
  await shown(page, 'Dubai Marina, Dubai').waitFor();
  await button(page, 'Post').click();
  await page.getByRole('textbox').waitFor({ state: 'detached' });
  await page.getByText('Sunday with').waitFor();
  expect(await page.getByLabel('Home feed').count()).toBe(1);
  expect(all[0].media).toHaveLength(5);

  // Hers are then the only stories that he has to see.
  all.splice(0, all.length, ...all.filter((post) => post.kind !== 'Story'));
  await button(page, 'Add to your story').click();
  const shutter = button(page, 'Take photo. Hold to record video');
  await shutter.click({ trial: true });
  await page.mouse.down();
  await page.getByText(/REC +0:(?!0[01])/).waitFor();
  await page.mouse.up();
  await button(page, 'Filters').click();
  await button(page, 'Warm filter').click();
  await button(page, 'Add music').click();
  await button(page, 'Use Slow Friday').click();
  await button(page, 'Share to your story').click();
  await page.getByLabel('Home feed').waitFor();
  expect((await media()).devices).toEqual([]);

  await logIn(other, friend.email);
  await other.getByText('Sunday with').waitFor();
  await other.evaluate(noteWatching);
  await button(other, `${me.name}, new story`).click();
  await other.waitForFunction('window.watchedStory');
  expect(await other.evaluate('watchedStory')).toMatchObject({
    knowsItsLength: true,
    look: expect.stringContaining('sepia'),
    texts: expect.stringContaining('Slow Friday'),
  });
  await other.close();

  await button(page, 'Add to your story').click();
  await choose(page, 'Choose photo or video', [picture('dhow')]);
  await button(page, 'Filters').click();
  await button(page, 'Vintage filter').click();
  await button(page, 'Add text').click();
  await page.getByLabel('Type something...').fill('صباح الخير 🌅');
  await button(page, 'Done').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  const words = shown(page, 'صباح الخير 🌅');
  const { x, y, width, height } = (await words.boundingBox())!;
  const [across, down] = [x + width / 2, y + height / 2];
  await touch(page, [[across, down]], [[across, down + 150]]);
  await expect.poll(async () => Math.round((await words.boundingBox())!.y - y), patience).toBe(150);
  // The second finger comes down beside the words, and turns them upright.
  await touch(
    page,
    [
      [across, down + 150],
      [across + 150, down + 150],
    ],
    [
      [across, down + 150],
      [across, down + 300],
    ],
  );
  await expect.poll(async () => Math.round((await words.boundingBox())!.height - width) || 0, patience).toBe(0);
  await button(page, 'Rotate photo').click();
  const seen = await page.getByTestId('story canvas').screenshot();
  await button(page, 'Share to your story').click();
  await page.getByLabel('Home feed').waitFor();
  const pictures = [`data:image/png;base64,${seen.toString('base64')}`, `/${all[0].media[0].url}`];
  expect(await page.evaluate(difference, pictures)).toBeLessThan(0.003);
});
