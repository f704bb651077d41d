import type { Page } from 'playwright-core';
import type { Row } from '../bench';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { storedSession } from '../signIn';
import { buildWeb } from '../web';
import { SLOWER } from './timeline';

const MOVES = 120;

/** Runs in the page: a seeded picture at 12 megapixels. */
async function largePhoto() {
  const canvas = Object.assign(document.createElement('canvas'), { width: 3000, height: 4000 });
  const picture = await createImageBitmap(await (await fetch('/uploads/posts/marina.jpg')).blob());
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg').split(',')[1];
}

/** Runs in the page: nothing but a box that follows the pointer. */
function plainBox() {
  document.body.innerHTML =
    '<div style="position:absolute;top:300px;left:120px;width:150px;background:red">Sunset</div>';
  const box = document.querySelector('div')!;
  addEventListener('pointermove', ({ buttons, x, y }) => {
    if (buttons) box.style.transform = `translate(${x - 195}px,${y - 310}px)`;
  });
}

/** Drags the word in circles; the browser takes the next move only with its next frame. Gives milliseconds per move. */
async function drag(page: Page) {
  const word = page.getByText('Sunset');
  await word.hover();
  const before = (await word.boundingBox())!;
  await page.mouse.down();
  const began = performance.now();
  for (let move = 0; move < MOVES; move += 1)
    await page.mouse.move(195 + 120 * Math.sin(move / 10), 400 + 120 * Math.cos(move / 10));
  const took = performance.now() - began;
  await page.mouse.up();
  if ((await word.boundingBox())!.y === before.y) throw new Error("The word didn't follow");
  return took / MOVES;
}

export async function measureStory(): Promise<Row[]> {
  const server = await startServer({ web: buildWeb() });
  const browser = await launchBrowser();
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.addInitScript(
    (values) => {
      Object.assign(localStorage, values);
      globalThis.plendiStart = { name: 'CreateStory' };
    },
    await storedSession(server.url),
  );
  await page.goto(server.url);
  const buffer = Buffer.from(await page.evaluate(largePhoto), 'base64');
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByLabel('Choose photo or video').click(),
  ]);
  await chooser.setFiles({ name: 'large.jpg', mimeType: 'image/jpeg', buffer });
  for (const label of ['Filters', 'Vintage filter', 'Add text']) await page.getByLabel(label, { exact: true }).click();
  await page.getByLabel('Type something...').fill('Sunset');
  await page.getByText('Done').click();

  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const layer = await drag(page);
  await page.goto(`${server.url}/uploads/posts/marina.jpg`);
  await page.evaluate(plainBox);
  const plain = await drag(page);
  await browser.close();
  await server.close();
  return [
    {
      what: 'story, a frame while a text is dragged over a 12-megapixel photo with a look, on a slow phone',
      value: `${layer.toFixed(1)} ms, a plain box ${plain.toFixed(1)} ms`,
      times: layer / plain,
      aim: 'at most 1.5',
    },
  ];
}
