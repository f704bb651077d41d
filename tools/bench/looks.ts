import type { Row } from '../bench';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { buildWeb } from '../web';
import { largePhoto, newPhone } from './slowPhone';

const ROUNDS = 35;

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
  const { page, slowDown } = await newPhone(browser, server, { name: 'NewReelcamera' }, { deviceScaleFactor: 2 });
  await page.goto(server.url);
  const photo = await largePhoto(page, 'balloons');
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('Choose photo').click()]);
  await chooser.setFiles(photo);
  await page.getByLabel('Filters').click();
  await page.getByText('Soft Glow').waitFor();

  await slowDown();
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
