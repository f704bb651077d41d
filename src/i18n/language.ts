import { storage } from '#/core/storage';
import { loadDateLocale } from './dateLocales';
import { languageOf } from './languages';
import { storedPack } from './packs';
import { getLanguage, type Phrases, setActiveLanguage } from './t';

export const CHOSEN = 'user-language';

const builtIn: Record<string, () => Promise<{ default: Phrases }>> = {
  ar: () => import('./dictionaries/ar.json'),
  hi: () => import('./dictionaries/hi.json'),
  bn: () => import('./dictionaries/bn.json'),
};

/** Loads all that a language takes, and gives back the step that puts texts and dates into it. */
export async function loadLanguage(code: string) {
  const [dictionary, pack, showDates] = await Promise.all([builtIn[code]?.(), storedPack(code), loadDateLocale(code)]);
  return () => {
    setActiveLanguage(code, { ...dictionary?.default, ...pack?.phrases } as Phrases);
    showDates();
  };
}

/** A newer pack for the language in use; what is on the screen stays as it is. */
export async function takeNewPack(code: string) {
  const show = await loadLanguage(code);
  if (code === getLanguage()) show();
}

async function restore() {
  const code = await storage.get(CHOSEN);
  if (code && code !== 'en' && languageOf(code)) (await loadLanguage(code))();
}

let restored: Promise<void> | undefined;

/** Puts texts into the language that the user has chosen. What runs without a screen waits for this before it calls `t`. */
export function restoreLanguage() {
  restored ??= restore().catch(() => undefined);
  return restored;
}
