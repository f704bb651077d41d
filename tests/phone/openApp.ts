import { afterEach, beforeAll, beforeEach, expect } from 'vitest';
import { type LocalServer, startServer } from '../../localserver/server';
import { buildForPhone } from './build';
import { type Phone, type PhoneOptions, startPhone } from './phone';

/** Each test has a server of its own. */
export let server: LocalServer;
let bundle: string;
const phones: Phone[] = [];

beforeAll(async () => {
  bundle = await buildForPhone();
}, 600_000);

beforeEach(async () => {
  server = await startServer();
});

afterEach(async () => {
  const used = phones.splice(0);
  used.forEach((phone) => phone.stop());
  await server.close();
  expect(used.flatMap((phone) => [...phone.faults])).toEqual([]);
});

/** The app on a phone, for one test, which fails when the app warns of anything. */
export async function openApp(options?: PhoneOptions) {
  const phone = await startPhone(bundle, server.url, options);
  phones.push(phone);
  return phone;
}
