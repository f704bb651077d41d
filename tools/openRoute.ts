import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Browser, Page, Request } from 'playwright-core';
import { setActiveLanguage, tr } from '#/i18n/t';
import { startServer } from '../localserver/server';
import type { Visit } from '../tests/routes/visit';
import { overflowOf } from './overflow';
import { storedSession } from './signIn';

export const variants = {
  day: { mode: 'light', language: 'en' },
  night: { mode: 'dark', language: 'en' },
  arabic: { mode: 'light', language: 'ar' },
  hindi: { mode: 'light', language: 'hi' },
  bengali: { mode: 'light', language: 'bn' },
};
export type Variant = keyof typeof variants;

interface Opening extends Pick<Visit, 'params' | 'as'> {
  name: string;
  variant: Variant;
  viewport: { width: number; height: number };
  /** Pixels to a point. */
  scale?: number;
  /** How long a control may take to appear. */
  timeout: number;
}

/** What a browser says of itself: it moves everything by script, and vibrates only once somebody has tapped. */
const LIMITS = ['`useNativeDriver`', 'Blocked call to navigator.vibrate'];

/** The titles of the pages that stand in for a screen. */
const FALLBACKS = ['Something went wrong', "We can't reach Plendi right now", "This content isn't available"];

function translator(language: string) {
  if (language === 'en') return (text: string) => text;
  const file = resolve(import.meta.dirname, `../src/i18n/dictionaries/${language}.json`);
  const dictionary = JSON.parse(readFileSync(file, 'utf8'));
  return (text: string) => {
    setActiveLanguage(language, dictionary);
    return tr(text);
  };
}

/** Runs in the page: waits until nothing has changed for a moment. What moves for ever isn't waited for. */
const stillness = () =>
  new Promise<void>((still) => {
    const started = performance.now();
    let changed = started;
    const observer = new MutationObserver(() => (changed = performance.now()));
    observer.observe(document, { subtree: true, childList: true, attributes: true, characterData: true });
    const timer = setInterval(() => {
      const now = performance.now();
      const fading = document.getAnimations().some((animation) => animation.playState === 'running');
      if ((now - changed < 150 || fading) && now - started < 1000) return;
      clearInterval(timer);
      observer.disconnect();
      still();
    }, 30);
  });

/** Gives a function that waits until the page has what it asked for, and has drawn it. */
function watchLoading(page: Page) {
  const loading = new Set<Request>();
  page.on('request', (request) => {
    // These stay open.
    if (request.resourceType() !== 'media' && !request.url().includes('/socket.io/')) loading.add(request);
  });
  page.on('requestfinished', (request) => loading.delete(request));
  page.on('requestfailed', (request) => loading.delete(request));
  return async () => {
    const limit = Date.now() + 20_000;
    let waited;
    do {
      waited = loading.size > 0;
      await page.evaluate(stillness);
    } while ((waited || loading.size > 0) && Date.now() < limit);
  };
}

/** Starts the built app at one route, on a new device and with a server of its own. */
export async function openRoute(browser: Browser, web: string, opening: Opening) {
  const { name, params, as, variant, viewport, scale, timeout } = opening;
  const { mode, language } = variants[variant];
  const translate = translator(language);
  const server = await startServer({ web });
  const context = await browser.newContext({ viewport, deviceScaleFactor: scale, hasTouch: true, isMobile: true });
  const page = await context.newPage();
  const settle = watchLoading(page);

  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(`error: ${error.message}`));
  page.on('console', (message) => {
    if (!['error', 'warning'].includes(message.type()) || LIMITS.some((limit) => message.text().includes(limit)))
      return;
    errors.push(`${message.type()}: ${message.text().slice(0, 300)} (${message.location().url})`);
  });

  const stored = {
    'appearance:mode': mode,
    'user-language': language,
    USER_LOCATION: JSON.stringify({ latitude: 25.1972, longitude: 55.2744, address: 'Downtown Dubai, Dubai' }),
    ...(as === null ? {} : await storedSession(server.url, as)),
  };
  await page.addInitScript(
    ([values, start]) => {
      globalThis.plendiStart = start;
      if (!localStorage.length) Object.assign(localStorage, values);
    },
    [stored, { name, params: params?.(server.world) }] as const,
  );
  await page.goto(server.url, { timeout: 60_000 });
  await page
    .waitForURL((url) => url.pathname !== '/', { timeout: 30_000 })
    .catch(() => errors.push("the app didn't start"));
  await settle();
  const shown = new URL(page.url()).pathname.slice(1);
  if (shown && shown !== name) errors.push(`${shown} opened in its place`);
  page.setDefaultTimeout(timeout);

  /** The first control of that English name, in the sheet on top if one is open. A label may go on: "Language: English". */
  async function find(english: string) {
    const text = translate(english);
    const label = new RegExp(`^${text.replace(/[^\p{L}\p{N} ]/gu, '\\$&')}($|[:,.] )`);
    const top = page.locator('body, [aria-modal=true]').last();
    const [labelled, button, written] = [
      top.getByLabel(label),
      top.getByRole('button', { name: text, exact: true }),
      top.getByText(text, { exact: true }),
    ].map((locator) => locator.filter({ visible: true }));
    await labelled
      .or(written)
      .first()
      .waitFor()
      .catch(() => Promise.reject(new Error(`Nothing on ${name} is called "${english}"`)));
    for (const locator of [labelled, button]) if (await locator.count()) return locator.first();
    return written.first();
  }

  return {
    page,
    async press(english: string) {
      const held = /^hold:(.*)/.exec(english)?.[1];
      const control = await find(held ?? english);
      if (held) {
        await control.hover();
        await page.mouse.down();
        // By the page's own clock, which a busy machine holds up as it does the app's.
        await page.evaluate(() => new Promise((long) => setTimeout(long, 700)));
        await page.mouse.up();
      } else await control.click();
      await settle();
    },
    async type(label: string, text: string) {
      await (await find(label)).fill(text);
      await settle();
    },
    async scroll(points: number) {
      await page.mouse.move(viewport.width / 2, viewport.height / 2);
      await page.mouse.wheel(0, points);
      await settle();
    },
    /** What has gone wrong so far, and what is wrong with the screen as it stands. */
    async problems() {
      const found = [...errors];
      for (const title of FALLBACKS)
        if (await page.getByRole('heading', { name: translate(title) }).count()) found.push(`shows "${title}"`);
      const untranslated = await page.evaluate(() => [...(globalThis.plendiUntranslated ?? [])]);
      return [...found, ...untranslated.map((text) => `no translation for "${text}"`), ...(await overflowOf(page))];
    },
    async close() {
      await context.close();
      await server.close();
    },
  };
}
