import type { Row } from '../bench';
import { tellRoom } from '../../localserver/live/room';
import { streams } from '../../localserver/live/streams';
import { startServer } from '../../localserver/server';
import { DOUBLE_TAP } from '../../src/ui/doubleTap';
import { CALL_FLAGS, launchBrowser } from '../browser';
import { buildWeb } from '../web';
import { newPhone } from './slowPhone';

const SAMPLES = 15;

/** Runs in the page: notes for each line the time from its arrival until it is painted. */
function timeLines() {
  const times: Record<string, number> = {};
  Object.assign(globalThis, { times });
  window.WebSocket = class extends WebSocket {
    constructor(address: string | URL) {
      super(address);
      this.addEventListener('message', async ({ data }) => {
        const line = /timed \d+\./.exec(data)?.[0];
        if (!line) return;
        const arrived = performance.now();
        do await new Promise(requestAnimationFrame);
        while (!document.body.textContent.includes(line));
        // The frame's layout and paint come after its callbacks, and before any other task.
        await (globalThis as any).scheduler.postTask(() => undefined, { priority: 'user-blocking' });
        times[line] = performance.now() - arrived;
      });
    }
  };
}

export async function measureLive(): Promise<Row[]> {
  const server = await startServer({ web: buildWeb() });
  const browser = await launchBrowser(CALL_FLAGS);
  const { page, slowDown, speedUp } = await newPhone(browser, server, { name: 'CreateStream' });
  page.setDefaultTimeout(120_000);
  await page.addInitScript(timeLines);
  await page.goto(server.url);
  const start = page.getByText('Start Streaming');
  await start.waitFor();
  await page.waitForTimeout(DOUBLE_TAP + 50);
  await start.click();
  await page.getByText('Mute').waitFor();

  const [stream] = streams(server.world);
  const { _id, name } = server.world.people[1];
  const say = (text: string) => tellRoom(stream, 'live-message', { text, sender: { _id, name } });
  let count = 0;

  async function timeAfter(lines: number) {
    await speedUp();
    while (count < lines) say(`Line number ${++count}.`);
    await page.getByText(`Line number ${lines}.`).waitFor();
    await slowDown();
    const times: number[] = [];
    while (times.length < SAMPLES) {
      await page.waitForTimeout(300);
      const line = `timed ${++count}.`;
      say(line);
      times.push(await (await page.waitForFunction((key) => (globalThis as any).times[key], line)).jsonValue());
    }
    return times.sort((a, b) => a - b)[Math.floor(SAMPLES / 2)];
  }

  const short = await timeAfter(20);
  const long = await timeAfter(2000);
  await browser.close();
  await server.close();
  return [
    {
      what: 'a chat line on the host’s screen after 2,000 lines, against after 20',
      value: `${Math.round(long)} ms, ${Math.round(short)} ms`,
      times: long / short,
      aim: 'at most 2',
    },
  ];
}
