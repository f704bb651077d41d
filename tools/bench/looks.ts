import type { Row } from '../bench';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { storedSession } from '../signIn';
import { buildWeb } from '../web';
import { SLOWER } from './timeline';

const ROUNDS = 35;

/** Runs in the page: a seeded picture blown up to 12 megapixels, as the bytes of a JPEG in base64. */
async function largePhoto() {
  const canvas = Object.assign(document.createElement('canvas'), { width: 3000, height: 4000 });
  const picture = await createImageBitmap(await (await fetch('/uploads/posts/balloons.jpg')).blob());
  canvas.getContext('2d')!.drawImage(picture, 0, 0, 3000, 4000);
  return canvas.toDataURL('image/jpeg').split(',')[1];
}

/** Runs in the page: the middle of the times from a change, made as a frame begins, until the next frame can begin. */
async function toNextFrame([what, rounds]: readonly ['look' | 'picture', number]) {
  const looks = document.querySelectorAll<HTMLElement>('[role=radio]');
  const [width, height] = [innerWidth * devicePixelRatio, innerHeight * devicePixelRatio];
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const picture = await createImageBitmap(document.querySelector('canvas')!);
  canvas.style.width = '100vw';
  if (what === 'picture') document.body.replaceChildren(canvas);
  const times: number[] = [];
  for (let round = 1; round <= rounds; round += 1) {
    await new Promise((rested) => setTimeout(rested, 150));
    await new Promise(requestAnimationFrame);
    const began = performance.now();
    if (what === 'look') looks[round % looks.length].click();
    else canvas.getContext('2d')!.drawImage(picture, round, 0);
    // The second one waits for the first to have reached the screen.
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    times.push(performance.now() - began);
  }
  return times.sort((a, b) => a - b)[rounds >> 1];
}

export async function measureLooks(): Promise<Row[]> {
  const server = await startServer({ web: buildWeb() });
  const browser = await launchBrowser();
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, deviceScaleFactor: 2 });
  await page.addInitScript(
    (values) => {
      Object.assign(localStorage, values);
      globalThis.plendiStart = { name: 'NewReelcamera' };
    },
    await storedSession(server.url),
  );
  await page.goto(server.url);
  const buffer = Buffer.from(await page.evaluate(largePhoto), 'base64');
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('Choose photo').click()]);
  await chooser.setFiles({ name: 'large.jpg', mimeType: 'image/jpeg', buffer });
  await page.getByLabel('Filters').click();
  await page.getByText('Soft Glow').waitFor();

  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const look = await page.evaluate(toNextFrame, ['look', ROUNDS] as const);
  const plain = await page.evaluate(toNextFrame, ['picture', ROUNDS] as const);
  await browser.close();
  await server.close();
  return [
    {
      what: 'reel editor, from a tap on a look to its frame, 12 megapixels on a slow phone',
      value: `${Math.round(look)} ms, a plain picture ${Math.round(plain)} ms`,
      times: look / plain,
      aim: 'at most 3',
    },
  ];
}
