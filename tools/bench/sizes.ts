import { execFileSync } from 'node:child_process';
import { mkdtempSync, readdirSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Response } from 'playwright-core';
import type { Row } from '../bench';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { buildWeb } from '../web';
import { withPlainApp } from './plainApp';
import { newPhone } from './slowPhone';

const root = resolve(import.meta.dirname, '../..');

const isScript = (response: Response) => response.request().resourceType() === 'script';

/** Opens a built app as a newcomer, several times: compressed bytes of its scripts, and the time to its first words. */
async function opening(web: string) {
  const server = await startServer({ web });
  const browser = await launchBrowser();
  const times: number[] = [];
  let bytes = 0;
  for (let round = 0; round < 5; round += 1) {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    await context.addInitScript(() => localStorage.setItem('INTRO_SEEN', 'true'));
    const page = await context.newPage();
    bytes = 0;
    page.on('response', async (response) => {
      if (isScript(response)) bytes += gzipSync(await response.body().catch(() => Buffer.alloc(0))).length;
    });
    const started = performance.now();
    await page.goto(server.url);
    await page.getByText('Log in', { exact: true }).waitFor();
    times.push(performance.now() - started);
    await context.close();
  }
  await browser.close();
  await server.close();
  return { bytes, time: Math.min(...times) };
}

/** What it was with the first four rooms. No other room may add to it. */
const TIMELINE_BASE = 489_000;

/** Compressed bytes of all the scripts that a signed-in user's browser has loaded when the timeline stands. */
async function scriptsUpToTimeline(web: string) {
  const server = await startServer({ web });
  const browser = await launchBrowser();
  const { page } = await newPhone(browser, server);
  const scripts: Promise<Buffer>[] = [];
  page.on('response', (response) => isScript(response) && scripts.push(response.body()));
  await page.goto(server.url);
  await page.getByLabel('Post options').first().waitFor();
  const bytes = (await Promise.all(scripts)).reduce((sum, script) => sum + gzipSync(script).length, 0);
  await browser.close();
  await server.close();
  return bytes;
}

function androidBundle() {
  const folder = mkdtempSync(join(tmpdir(), 'android-'));
  execFileSync('npx', ['expo', 'export', '--platform', 'android', '--output-dir', folder], {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
  });
  const scripts = join(folder, '_expo/static/js/android');
  const size = readdirSync(scripts).reduce((sum, file) => sum + statSync(join(scripts, file)).size, 0);
  rmSync(folder, { recursive: true });
  return size;
}

export async function measureSizes(): Promise<Row[]> {
  const plain = await withPlainApp('const Screen = () => <Text>Log in</Text>;', opening);
  const app = await opening(buildWeb());
  const timeline = await scriptsUpToTimeline(buildWeb());
  const kB = (bytes: number) => `${Math.round(bytes / 1000)} kB`;
  return [
    {
      what: 'log-in screen, compressed scripts',
      value: kB(app.bytes),
      times: app.bytes / plain.bytes,
      aim: 'at most 2 times, under 400 kB',
    },
    {
      what: 'log-in screen, time to its first words',
      value: `${Math.round(app.time)} ms`,
      times: app.time / plain.time,
    },
    {
      what: 'compressed scripts up to the timeline',
      value: kB(timeline),
      times: timeline / TIMELINE_BASE,
      aim: `at most 1.25 times the base of ${kB(TIMELINE_BASE)}`,
    },
    { what: 'Android bundle', value: kB(androidBundle()) },
  ];
}
