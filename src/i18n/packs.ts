import * as v from 'valibot';
import { MEDIA_URL } from '#/core/config';
import { withQuery } from '#/core/net/apiPath';
import { isGood, send } from '#/core/net/http';
import { storage } from '#/core/storage';
import { LANGUAGES, languageOf } from './languages';
import { getLanguage } from './t';

// Translations that come after the app was built: whole languages, and corrections of those that are part of it.
const Dictionary = v.record(v.string(), v.unknown());
const LanguagePack = v.object({ version: v.number(), phrases: Dictionary });
const PackManifest = v.object({ packs: v.record(v.string(), v.unknown()) });
type PackManifest = v.InferOutput<typeof PackManifest>;
const Entry = v.object({ path: v.pipe(v.string(), v.minLength(1)), version: v.pipe(v.number(), v.finite()) });

const MANIFEST_LIFE = 60_000;
const TIMEOUT = 30_000;

const KEY = (code: string) => `i18n:pack:${code}`;

/** None as well when it can't be read: the next download replaces it. */
export async function storedPack(code: string) {
  const pack = v.safeParse(LanguagePack, await storage.getJson(KEY(code)));
  return pack.success ? pack.output : undefined;
}

const load = (path: string, headers?: Record<string, string>) =>
  send({ method: 'GET', url: `${MEDIA_URL}/${path.replace(/^\/+/, '')}`, headers, timeout: TIMEOUT });

let known: { data: PackManifest; at: number } | undefined;

async function fetchManifest() {
  if (known && Date.now() - known.at < MANIFEST_LIFE) return known.data;
  const answer = await load('i18n/manifest.json', { 'Cache-Control': 'no-cache' });
  if (!isGood(answer.status)) throw new Error(`manifest ${answer.status}`);
  known = { data: v.parse(PackManifest, answer.data), at: Date.now() };
  return known.data;
}

/** Answers whether the language has a pack now, and whether that one has just come. */
async function updatePack(code: string, manifest: PackManifest): Promise<'new' | 'stored' | 'none'> {
  const stored = await storedPack(code);
  const asBefore = stored ? 'stored' : 'none';
  const entry = v.safeParse(Entry, manifest.packs[code]);
  if (!entry.success || (stored && stored.version >= entry.output.version)) return asBefore;
  // By the mere path a phone or a media host may answer with the pack that it has kept.
  const answer = await load(withQuery(entry.output.path, { v: entry.output.version }));
  const phrases = v.safeParse(Dictionary, answer.data);
  // An answer that isn't JSON reads as an empty record.
  if (!isGood(answer.status) || !phrases.success || Object.keys(phrases.output).length === 0) return asBefore;
  await storage.set(KEY(code), JSON.stringify({ version: entry.output.version, phrases: phrases.output }));
  return 'new';
}

/** Whether the language has a dictionary on this phone; its pack is fetched when it takes one. */
export async function ensurePack(code: string) {
  if (languageOf(code)?.builtIn || (code === getLanguage() && (await storedPack(code)))) return true;
  try {
    return (await updatePack(code, await fetchManifest())) !== 'none';
  } catch {
    return (await storedPack(code)) !== undefined;
  }
}

/** Fetches newer packs, one after the other. `onNew` hears of one for the language that is shown. */
export async function refreshPacks(onNew: (code: string) => void) {
  const manifest = await fetchManifest().catch(() => undefined);
  if (!manifest) return;
  for (const { code, builtIn } of LANGUAGES) {
    if (code === 'en' || !(builtIn || code === getLanguage())) continue;
    const outcome = await updatePack(code, manifest).catch(() => 'none');
    if (outcome === 'new' && code === getLanguage()) onNew(code);
  }
}
