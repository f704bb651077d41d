// @vitest-environment node
import { afterAll, expect, test } from 'vitest';
import { deviceOf } from '../core/testClient';
import { answers, comments } from '../feed/captions';
import { startServer } from '../server';

/**
 * One server and one login serve all the tests here, so they share a world.
 */
const server = await startServer();
const phone = deviceOf(server, 'phone');
await phone.login('layla@plendi.example');
afterAll(server.close);

test('every pack of the manifest is there, with the same gaps as its English text', async () => {
  const { packs } = (await phone.get('/i18n/manifest.json')).data;
  expect(Object.keys(packs)).toEqual(['ar', 'fr', 'ur']);
  for (const { path } of Object.values<{ path: string }>(packs)) {
    const phrases = Object.entries<string>((await phone.get(path)).data);
    // Sorting lets a translation put its gaps in another order. A text without gaps gives
    // undefined on both sides, which counts as equal.
    const gaps = (text: string) =>
      text
        .match(/\{\{\w+\}\}/g)
        ?.sort()
        .join();
    expect(phrases.filter(([english, text]) => !text || gaps(english) !== gaps(text))).toEqual([]);
  }
  expect((await phone.get('/i18n/xx.json')).status).toBe(404);
});

// The third row gets the English text, because its row has nothing for "pt". The fourth is
// refused, because that same fallback would hand back the very text that was sent.
test.each([
  ['ما شاء الله، المنظر يفتح النفس', 'en', 200, 'ar'],
  ['So clear!', 'hi', 200, 'en'],
  ['मुझे भी चाहिए!', 'pt-BR', 200, 'hi'],
  ['So clear!', 'pt-BR', 422, undefined],
  ['A text that nobody has translated', 'ar', 422, undefined],
])('%s into %s', async (text, target, status, source) => {
  const answer = await phone.post('/apis/translate', { text, target });
  expect([answer.status, answer.data.source]).toEqual([status, source]);
});

// The last row lies far from any known place, so the answer has no city but must not fail.
test.each([
  ['25.0801', '55.1405', 'Dubai'],
  ['24.47', '54.35', 'Abu Dhabi'],
  ['0', '0', undefined],
])('the place at %s, %s', async (lat, lng, city) => {
  expect((await phone.get(`/apis/feed/places/reverse?lat=${lat}&lng=${lng}`)).data.place?.city).toBe(city);
});

test('whatever people say under posts can be translated', async () => {
  const written = [...Object.values(comments).flat(), ...answers];
  const translated = await Promise.all(written.map((text) => phone.post('/apis/translate', { text, target: 'hi' })));
  // A text already in Devanagari is let off, since translating Hindi into Hindi is refused with
  // 422.
  const missing = written.filter(
    (_, index) => translated[index].status !== 200 && !/\p{Script=Devanagari}/u.test(written[index]),
  );
  expect(missing).toEqual([]);
});
