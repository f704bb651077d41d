import { test } from 'vitest';
import { openRoute } from '../../tools/openRoute';
import { buildWeb } from '../../tools/web';
import { allRoutes } from '../routes/all';
import { browser } from './walk';

const web = buildWeb();

// The screen is checked before the first press and after each, so a route with presses needs no visit without.
const visits = allRoutes.flatMap(({ presses = [[]], ...route }) =>
  presses.map((list) => [[route.name, ...list].join(' › '), route, list] as const),
);

test.concurrent.for(visits)(
  '%s holds on a small phone in Arabic',
  async ([, route, presses], { expect, onTestFinished }) => {
    const viewport = { width: 320, height: 568 };
    const app = await openRoute(browser, web, { ...route, variant: 'arabic', viewport, timeout: 30_000 });
    onTestFinished(app.close);
    // What measures itself is right only at its second drawing.
    const check = () => expect.poll(app.problems, { timeout: 10_000 }).toEqual([]);
    await check();
    for (const name of presses) {
      await app.press(name);
      await check();
    }
  },
);
