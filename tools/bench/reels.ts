import type { Row } from '../bench';
import { posts } from '../../localserver/feed/posts';
import { clipOf } from '../../localserver/feed/seed';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { buildWeb } from '../web';
import { newPhone } from './slowPhone';

const REELS = 100;

/** Runs in the page: turns to the next reel. Gives the milliseconds from the page standing still to its first frame. */
async function nextReel() {
  const former = document.querySelector('video')!;
  let list = former.parentElement!;
  while (list.scrollHeight < 2 * list.clientHeight) list = list.parentElement!;
  const goal = list.scrollTop + list.clientHeight;
  let [rested, shown] = [0, 0];
  const observer = new MutationObserver(() => {
    const video = document.querySelector('video');
    if (video && video !== former) video.requestVideoFrameCallback(() => (shown ||= performance.now()));
  });
  observer.observe(list, { subtree: true, childList: true });
  window.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowDown' }));
  while (!rested || !shown) {
    await new Promise(requestAnimationFrame);
    if (list.scrollTop > goal - 1) rested ||= performance.now();
  }
  observer.disconnect();
  // A short look at it.
  await new Promise((seen) => setTimeout(seen, 400));
  return Math.max(0, shown - rested);
}

/** Runs in the page: the milliseconds that a player with nothing around it takes to its first frame. */
async function barePlayer(address: string) {
  const began = performance.now();
  const video = Object.assign(document.createElement('video'), { src: address, autoplay: true });
  document.body.replaceChildren(video);
  await new Promise((shown) => video.requestVideoFrameCallback(shown));
  return performance.now() - began;
}

async function median(count: number, measure: (round: number) => Promise<number>) {
  const times: number[] = [];
  for (let round = 0; round < count; round += 1) times.push(await measure(round));
  return times.sort((a, b) => a - b)[count >> 1];
}

export async function measureReels(): Promise<Row[]> {
  const server = await startServer({ web: buildWeb() });
  const { all } = posts(server.world);
  const [reel, clip] = [all.find((post) => post.kind === 'Reel')!, clipOf('waves')];
  // Each has an address of its own, as real reels have: none comes from the cache.
  const copies = Array.from({ length: REELS + 20 }, (_, index) => ({
    ...reel,
    _id: `bench${index}`,
    media: [{ ...clip, url: `${clip.url}?${index}` }],
  }));
  all.unshift(...copies);
  server.world.answerNext('/apis/ads/v2/delivery/reels', { status: 200, body: { ads: [] }, times: REELS });

  const browser = await launchBrowser(['--enable-precise-memory-info']);
  const { page, slowDown, heap } = await newPhone(browser, server, { name: 'ShowReel' });
  await slowDown();
  await page.goto(server.url);
  await page.locator('video').waitFor();
  await median(10, () => page.evaluate(nextReel));
  const early = await heap();
  const swiped = await median(REELS - 10, () => page.evaluate(nextReel));
  const late = await heap();

  await page.goto(`${server.url}/${clip.thumbnail}`);
  const bare = await median(21, (round) => page.evaluate(barePlayer, `/${clip.url}?bare${round}`));
  await browser.close();
  await server.close();
  return [
    {
      what: 'reels, from the end of a swipe to the first frame on a slow phone',
      value: `${Math.round(swiped)} ms, a bare player ${Math.round(bare)} ms`,
      times: swiped / bare,
      aim: 'at most 1.5',
    },
    {
      what: `memory after ${REELS} reels, against after 10`,
      value: `${Math.round(late / 1e6)} MB`,
      times: late / early,
      aim: 'at most 1.5',
    },
  ];
}
