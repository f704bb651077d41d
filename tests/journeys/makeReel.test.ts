import type { Page } from 'playwright-core';
import { expect, onTestFinished, test } from 'vitest';
import { renders } from '../../localserver/create/renders';
import { posts } from '../../localserver/feed/posts';
import { CALL_FLAGS, launchBrowser } from '../../tools/browser';
import { button, logIn, newDevice, server, shown, tapNew } from './walk';

const patience = { timeout: 20_000 };
const newest = () => posts(server.world).all[0];
const expireTokens = () => server.world.sessions.forEach((session) => (session.renewals += 1));

async function openHub(page: Page) {
  await page.getByLabel('Create post, story or reel').filter({ visible: true }).click();
  await shown(page, 'Reel').click();
}

async function share(page: Page, caption: string) {
  await page.getByLabel('Write a caption...').fill(caption);
  await tapNew(page, 'Share Now');
  await page.waitForURL(/HomeDodovu/);
  expect(newest().caption).toBe(caption);
}

/** Runs in the page: keeps every track of the camera and the microphone. */
function watchCamera() {
  const tracks: MediaStreamTrack[] = [];
  const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
  navigator.mediaDevices.getUserMedia = async (wanted) => {
    const stream = await open(wanted);
    tracks.push(...stream.getTracks());
    return stream;
  };
  Object.assign(globalThis, { cameraIsOn: () => tracks.some((track) => track.readyState === 'live') });
}

/** Runs in the page: how far apart the colour channels of a picture's middle lie. */
async function colourfulness(address: string) {
  const picture = await createImageBitmap(await (await fetch(address)).blob());
  const context = new OffscreenCanvas(1, 1).getContext('2d')!;
  context.drawImage(picture, -picture.width / 2, -picture.height / 2);
  const [red, green, blue] = context.getImageData(0, 0, 1, 1).data;
  return Math.max(red, green, blue) - Math.min(red, green, blue);
}

test('reels of a recording, of a photo from the gallery and of one just taken', { timeout: 240_000 }, async () => {
  const withCamera = await launchBrowser(CALL_FLAGS);
  onTestFinished(() => withCamera.close());
  const page = await newDevice({ from: withCamera });
  await logIn(page);
  await page.evaluate(watchCamera);
  const cameraIsOn = () => page.evaluate(() => (globalThis as any).cameraIsOn());

  await openHub(page);
  await shown(page, 'Camera').click();
  await button(page, 'Record video').click();
  await page
    .getByRole('timer')
    .getByText(/^[1-9]/)
    .waitFor();
  expect(await cameraIsOn()).toBe(true);
  await button(page, 'Stop recording').click();
  await shown(page, 'Audio').click();
  await button(page, 'Use Slow Friday').click();
  await button(page, 'Remove music').waitFor();
  await shown(page, 'Next').click();
  await share(page, 'My first take');
  expect(await cameraIsOn()).toBe(false);
  const [sent] = server.world.callsTo('/api/videoprocessing/export-music-video');
  expect(sent.body).toMatchObject({ videosound: '', location: '', status_draft_publish: 'Publish' });

  const friend = await newDevice();
  await logIn(friend, 'sunita@plendi.example');
  await button(friend, 'Reels').click();
  await friend.getByText('Slow Friday').filter({ visible: true }).first().waitFor();
  const played = () =>
    friend
      .locator(`video[src$="${newest().media[0].url}"]`)
      .last()
      .evaluate((video: HTMLVideoElement) => video.currentTime);
  await expect.poll(played, patience).toBeGreaterThan(0);
  await friend.close();

  await openHub(page);
  await button(page, 'Photo').filter({ visible: true }).first().click();
  await button(page, 'Filters').click();
  await shown(page, 'Graphite').click();
  await button(page, 'Filters').click();
  await button(page, 'Next: add a caption and share').click();
  await share(page, 'Dunes in grey');
  expect(await page.evaluate(colourfulness, `/${newest().media[0].url}`)).toBeLessThan(4);

  await openHub(page);
  await shown(page, 'Camera').click();
  await shown(page, 'Photo').click();
  await button(page, 'Take photo').click();
  await button(page, 'Stickers').waitFor();
  expireTokens();
  renders(server.world).planned.push({ outcome: 'completed', seconds: 0 });
  await shown(page, 'Next').click();
  await share(page, 'Say cheese');

  await openHub(page);
  await shown(page, 'Your content').click();
  await shown(page, 'Dunes in grey').click();
  await page.waitForURL(/SingleReel/);
});
