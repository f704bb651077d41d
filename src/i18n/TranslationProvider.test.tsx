import { act, render, renderHook, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { notifySessionChanged } from '#/core/session/interactions';
import { noteOpenLayer } from '#/core/steady';
import { storage } from '#/core/storage';
import { direction } from '#/platform/direction';
import { server } from '#tests/server';
import { TranslationProvider, useLanguage } from './TranslationProvider';

const { calls } = server.world;
const asked = (path: string) => calls.filter((call) => call.path === path).length;

const Page = () => <Text>Save</Text>;

beforeEach(async () => {
  render(
    <TranslationProvider>
      <Page />
    </TranslationProvider>,
  );
  await screen.findByText(/./);
});

function choose(code: string, isWaiting = true) {
  const { setLanguage } = renderHook(useLanguage).result.current;
  return act(() => setLanguage(code, () => isWaiting));
}

test('a language of the app takes effect at once, and is still there after a night flip', async () => {
  expect(await choose('hi')).toBe(true);
  expect(await screen.findByText('सेव करें')).toBeTruthy();
  expect(await storage.get('user-language')).toBe('hi');

  render(
    <TranslationProvider>
      <Text>Delete</Text>
    </TranslationProvider>,
  );
  expect(screen.getByText('मिटाएँ')).toBeTruthy();
});

test("another language is downloaded once, works without the network, and is refused when it can't be had", async () => {
  expect(await choose('xx')).toBe(false);
  expect(await choose('de')).toBe(false);

  expect(await choose('fr')).toBe(true);
  expect(await screen.findByText('Enregistrer')).toBeTruthy();
  await choose('en');

  server.world.answerNext('/i18n/*', { status: 0, times: 9 });
  expect(await choose('fr')).toBe(true);
  expect(await screen.findByText('Enregistrer')).toBeTruthy();
  expect(await choose('de')).toBe(false);
  expect(screen.getByText('Enregistrer')).toBeTruthy();
  expect(asked('/i18n/fr.json')).toBe(1);
});

test('a language that nobody waits for any more is kept, and interrupts nothing', async () => {
  await choose('en');
  let close = () => {};
  act(() => {
    close = noteOpenLayer();
  });
  expect(await choose('fr', false)).toBe(true);
  expect(await storage.get('user-language')).toBe('fr');
  expect(screen.getByText('Save')).toBeTruthy();
  act(close);
  expect(await screen.findByText('Enregistrer')).toBeTruthy();
});

test('the language in use can be chosen again without the server', async () => {
  await choose('fr');
  const before = asked('/i18n/manifest.json');
  // What was heard of the server then is too old by now.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 });
  const shown = await choose('fr');
  vi.useRealTimers();
  expect([shown, asked('/i18n/manifest.json')]).toEqual([true, before]);
});

test("a stored pack that can't be read is replaced", async () => {
  await storage.set('i18n:pack:fr', '{"version": 1, "phr');
  expect(await choose('fr')).toBe(true);
  expect(JSON.parse((await storage.get('i18n:pack:fr'))!)).toMatchObject({
    version: 1,
    phrases: { Save: 'Enregistrer' },
  });
});

test('Arabic restarts the app, and the account hears of it first', async () => {
  const restart = vi.spyOn(direction, 'restart').mockResolvedValue();
  await storage.set('token', 'expired');
  const before = asked('/apis/settings');

  expect(await choose('ar')).toBe(true);

  await expect.poll(() => restart.mock.calls).toEqual([[true]]);
  expect(await storage.get('user-language')).toBe('ar');
  expect(asked('/apis/settings')).toBeGreaterThan(before);
  restart.mockRestore();
});

test('whoever signs in gets the language of the phone on the account', async () => {
  const before = asked('/apis/settings');
  await storage.set('token', 'expired');
  notifySessionChanged();
  await expect.poll(() => asked('/apis/settings')).toBeGreaterThan(before);
});
