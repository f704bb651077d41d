import { setTimeout as pause } from 'node:timers/promises';
import { beforeAll, test } from 'vitest';
import type { Switch } from '../../localserver/core/world';
import { startServer } from '../../localserver/server';
import { allRoutes } from '../routes/all';
import { buildForPhone } from './build';
import { type Phone, startPhone } from './phone';

/** Changes the values from a depth on. Ids stay: a row without one would simply be left out. */
const spoiled = (change: (value: unknown) => unknown, from = Infinity): Partial<Switch> => {
  function spoil(value: unknown, depth = 0): unknown {
    if (!value || typeof value !== 'object' || depth >= from) return change(value);
    if (Array.isArray(value)) return value.map((one) => spoil(one, depth + 1));
    const fields = Object.entries(value).map(([key, one]) => [key, /^_?id$/.test(key) ? one : spoil(one, depth + 1)]);
    return Object.fromEntries(fields);
  }
  return { afterwards: true, spoil };
};

const otherKind = (value: unknown) => (typeof value === 'string' ? { odd: 7 } : 'odd');

const days = Object.entries<Partial<Switch>>({
  'answers 500': { status: 500 },
  'is gone': { status: 0 },
  'answers null': spoiled(() => null, 0),
  'answers nothing but ids': spoiled(() => undefined),
  'has null in its rows': spoiled(() => null, 3),
  'has values of other kinds': spoiled(otherKind),
  'has lists and records of other kinds': spoiled(otherKind, 1),
});

let bundle: string;
beforeAll(async () => {
  bundle = await buildForPhone();
}, 600_000);

const spins = (phone: Phone) => phone.ask('nodes').some(({ name }: any) => name === 'AndroidProgressBar');

async function faultsOf(phone: Phone, route: string) {
  // Its spinner waits for a picture, and none ever loads here.
  const stuck = () => route !== 'StoryViewer' && spins(phone);
  // A spinner comes late, and one that tries again goes by itself.
  await pause(350);
  await phone.settle();
  for (let tries = 0; tries < 40 && stuck(); tries += 1) await pause(250);
  const texts = phone.texts();
  const thrown = [...phone.faults].filter((fault) => /\b(Type|Range|Reference)Error|Objects are not valid/.test(fault));
  phone.faults.clear();
  return [
    ...thrown.map((fault) => fault.slice(0, 300)),
    ...texts.filter((text) => /undefined|NaN|\bnull\b|\[object|Invalid (Date|type|key)|ran into a problem/.test(text)),
    ...(stuck() ? ['spins on'] : []),
  ];
}

// The routes take the days in turn. With `DAYS=all` each has every one, which takes some minutes.
test.concurrent.for(days.map(([day, how], index) => [day, how, index] as const))(
  'screens hold when the server %s',
  { timeout: 1_800_000 },
  async ([, how, index], { expect, onTestFinished }) => {
    const routes = allRoutes.filter((_, at) => process.env.DAYS === 'all' || at % days.length === index);
    const server = await startServer();
    onTestFinished(server.close);
    const { world } = server;
    for (const as of new Set(routes.map((route) => route.as))) {
      world.switches.length = 0;
      const phone = await startPhone(bundle, server.url, { as });
      onTestFinished(phone.stop);
      await phone.run('fixtures/app', 'hideWarnings');
      world.answerNext('/*', { ...how, times: Infinity });
      for (const { name, params } of routes.filter((route) => route.as === as)) {
        await phone.run('fixtures/app', 'forgetAnswers');
        await phone.open(name, params?.(world));
        expect.soft(await faultsOf(phone, name), name).toEqual([]);
        phone.ask('dismissAlert');
      }
      phone.stop();
    }
  },
);
