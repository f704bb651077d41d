/*
 * Saves a person's language, translates texts by looking them up in a fixed table, and hands out
 * the language packs. The table is read once when the module loads, whereas a pack is read from
 * disk at each request.
 */
import { existsSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import * as v from 'valibot';
import { LONG_TEXT, requiredText, text, withInput } from '../core/input';
import { type OpenRoutes, refuse, type Routes } from '../core/request';

const fileOf = (name: string) => resolve(import.meta.dirname, 'packs', name);
const read = (name: string) => JSON.parse(readFileSync(fileOf(name), 'utf8'));

/** What people have written in this world, each row in all languages that it is known in. */
const texts: Record<string, string>[] = read('userTexts.json');

/**
 * Drops the region: "pt-BR" becomes "pt".
 */
const baseOf = (language: string) => language.toLowerCase().split('-')[0];

export const routes: Routes = {
  'PUT /apis/settings': withInput(
    { language: v.message(v.pipe(v.string(), v.regex(/^[a-z]{2,3}(-[a-z]{2,4})?$/i)), 'There is no such language') },
    ({ me, input }) => {
      me.language = input.language;
      return { message: 'Settings saved', settings: { language: me.language } };
    },
  ),

  'POST /apis/translate': withInput(
    { text: requiredText('There is nothing to translate', LONG_TEXT), target: text() },
    ({ input: { text: wanted, target } }) => {
      const row = texts.find((one) => Object.values(one).includes(wanted));
      // The Map keeps a target such as "constructor" from finding an inherited property of the
      // row. A language that the row lacks falls back to English.
      const translated = row && (new Map(Object.entries(row)).get(baseOf(target)) ?? row.en);
      if (!translated || translated === wanted) return refuse(422, 'This text could not be translated');
      return { text: translated, source: Object.keys(row).find((language) => row[language] === wanted) };
    },
  ),
};

/**
 * The pattern admits letters and hyphens before ".json", so no name can lead out of the folder;
 * the existence check turns an unknown pack into a 404.
 */
export const openRoutes: OpenRoutes = {
  'GET /i18n/:file': ({ params }) =>
    /^[a-z-]+\.json$/i.test(params.file) && existsSync(fileOf(params.file))
      ? read(params.file)
      : refuse(404, 'Not found'),
};
