import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { storage } from '#/core/storage';
import { getLanguage } from '#/i18n/t';
import { TranslationProvider, useLanguage } from '#/i18n/TranslationProvider';
import { deviceOf } from '../../localserver/core/testClient';
import { server } from '#tests/server';
import { LanguageModal } from './LanguageModal';
import { SeeTranslation } from './SeeTranslation';

const { calls } = server.world;

beforeEach(() => {});

async function press(text: string) {
  const label = await screen.findByText(text);
  // Enabled again only after React's effects.
  await act(async () => undefined);
  fireEvent.click(label);
}

test('a translation is fetched once, and again only after a failure', async () => {
  const { token } = await deviceOf(server, 'phone').login('layla@plendi.example');
  await storage.set('token', token);
  server.world.answerNext('/apis/translate', { status: 500 });
  render(<SeeTranslation text="واو، يا له من منظر!" />);

  await press('See translation');
  await press('Translation failed. Tap to retry.');
  expect(await screen.findByText('Wow, what a view!')).toBeTruthy();

  await press('Translated from Arabic · See original');
  expect(screen.queryByText('Wow, what a view!')).toBeNull();
  await press('See translation');
  expect(screen.getByText('Wow, what a view!')).toBeTruthy();
  expect(calls.filter(({ path }) => path === '/apis/translate').map(({ status }) => status)).toEqual([500, 200]);
});

const search = (text: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value: text } });

function Languages() {
  const [open, setOpen] = useState(true);
  return (
    <>
      {open ? null : <Text>Save</Text>}
      <LanguageModal visible={open} onClose={() => setOpen(false)} />
    </>
  );
}

test('whoever stays with their language gets no other one that was on its way', async () => {
  render(
    <TranslationProvider>
      <Languages />
    </TranslationProvider>,
  );
  const english = await screen.findByRole('radio', { name: /English/ });
  const { setLanguage } = renderHook(useLanguage).result.current;
  // It waits for the open sheet.
  await act(() => setLanguage('hi', () => false));
  fireEvent.click(english);
  await screen.findByText('Save');
  expect([getLanguage(), await storage.get('user-language')]).toEqual(['en', 'en']);
});

test("a language that can't be downloaded is named, and can be chosen again", async () => {
  let closed = 0;
  render(
    <LanguageModal
      visible
      onClose={() => {
        closed += 1;
      }}
    />,
  );
  search('german');
  fireEvent.click(await screen.findByRole('radio', { name: /Deutsch/ }));
  expect(await screen.findByText("Couldn't download German. Check your connection and try again.")).toBeTruthy();
  expect([getLanguage(), closed]).toEqual(['en', 0]);

  search('xyz ');
  expect(screen.getByText('No language matches “xyz ”.')).toBeTruthy();

  search('hindi');
  fireEvent.click(await screen.findByRole('radio', { name: /Hindi/ }));
  await expect.poll(() => closed).toBe(1);
});
