import type { Row } from '../bench';
import { startServer } from '../../localserver/server';
import { buildForPhone } from '../../tests/phone/build';
import { startPhone } from '../../tests/phone/phone';

/** What ran up to the timeline when the app had only its sign-in and its feed. */
const BASE = 1216;

/** A phone has all screens in one file, so what counts is how much of it runs before the user sees the first posts. */
export async function measurePhone(): Promise<Row[]> {
  const bundle = await buildForPhone('production');
  const server = await startServer();
  const phone = await startPhone(bundle, server.url);
  await phone.see('Like');
  await phone.settle();
  const modules: number = phone.ask('modulesRun');
  phone.stop();
  await server.close();
  return [
    {
      what: 'timeline on Android, modules run',
      value: `${modules}, ${(modules / BASE).toFixed(2)} times the base`,
      aim: `at most ${Math.floor(BASE * 1.25)}: 1.25 times the base of ${BASE}`,
    },
  ];
}
