import type { Row } from '../bench';
import type { World } from '../../localserver/core/world';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { buildWeb } from '../web';
import { withPlainApp } from './plainApp';
import { newPhone, type Start } from './slowPhone';

const ROWS = 300;
/** As high as the posts are on average, with the space around it. */
const BOX = 576;

const boxes = `
const rows = Array.from({ length: ${ROWS} }, (_, index) => index + 1);
const Screen = () => (
  <FlatList
    data={rows}
    keyExtractor={String}
    renderItem={({ item }) => <View style={{ height: ${BOX - 8}, marginBottom: 8, backgroundColor: '#dddddd' }}><Text>Box {item}</Text></View>}
  />
);
`;

/** Runs in the page: scrolls so many pixels, so many a second. Gives back the part of all frames that didn't come: a screen draws 60 a second. */
async function scroll({ distance, speed }: { distance: number; speed: number }) {
  let list = document.elementFromPoint(195, 600)!;
  while (list.scrollHeight < list.clientHeight + 400 || getComputedStyle(list).overflowY === 'visible')
    list = list.parentElement!;
  const [from, began] = [list.scrollTop, performance.now()];
  let [frames, seconds] = [0, 0];
  while (seconds * speed < Math.abs(distance)) {
    await new Promise(requestAnimationFrame);
    frames += 1;
    seconds = (performance.now() - began) / 1000;
    list.scrollTop = from + Math.sign(distance) * seconds * speed;
  }
  return Math.max(0, 1 - frames / (seconds * 60));
}

/** Opens a built app, waits for the first row, rushes past all of them, and comes back at a reader's pace. */
export async function scrollThrough(web: string, firstRow: string, startAt?: (world: World) => Start) {
  const server = await startServer({ web });
  const browser = await launchBrowser(['--enable-precise-memory-info']);
  const { page, slowDown, heap } = await newPhone(browser, server, startAt?.(server.world));
  await page.addInitScript(() => localStorage.setItem('INTRO_SEEN', 'true'));
  await slowDown();

  const times: number[] = [];
  for (let round = 0; round < 3; round += 1) {
    const started = performance.now();
    await page.goto(server.url);
    await page.getByText(firstRow, { exact: true }).first().waitFor();
    times.push(performance.now() - started);
  }

  await page.evaluate(scroll, { distance: ROWS * BOX, speed: 6000 });
  const dropped = await page.evaluate(scroll, { distance: -20_000, speed: 1000 });
  const memory = await heap();
  await browser.close();
  await server.close();
  return { time: Math.min(...times), dropped, memory };
}

export const percent = (part: number) => `${Math.round(part * 100)} %`;

export async function measureTimeline(): Promise<Row[]> {
  const plain = await withPlainApp(boxes, (web) => scrollThrough(web, 'Box 1'));
  const timeline = await scrollThrough(buildWeb(), 'Like');
  return [
    {
      what: 'timeline, time to its first posts on a slow phone',
      value: `${Math.round(timeline.time)} ms`,
      times: timeline.time / plain.time,
    },
    {
      what: 'frames dropped while scrolling through it, two posts a second',
      value: `${percent(timeline.dropped)}, plain boxes ${percent(plain.dropped)}`,
    },
    {
      what: `memory after ${ROWS} posts`,
      value: `${Math.round(timeline.memory / 1e6)} MB`,
      times: timeline.memory / plain.memory,
    },
  ];
}
