import type { Page } from 'playwright-core';
import type { Row } from '../bench';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { buildWeb } from '../web';
import { largePhoto, newPhone } from './slowPhone';

const MOVES = 120;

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
  const { page, slowDown } = await newPhone(browser, server, { name: 'CreateStory' });
  await page.goto(server.url);
  const photo = await largePhoto(page, 'marina');
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByLabel('Choose photo or video').click(),
  ]);
  await chooser.setFiles(photo);
  for (const label of ['Filters', 'Vintage filter', 'Add text']) await page.getByLabel(label, { exact: true }).click();
  await page.getByLabel('Type something...').fill('Sunset');
  await page.getByText('Done').click();

  await slowDown();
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
