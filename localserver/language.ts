/*
 * Saves a person's language, translates texts by looking them up in a table read once at start,
 * and hands out language packs, which are read anew at each request.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { type OpenRoutes, refuse, type Routes } from './call';

const read = (name: string) => JSON.parse(readFileSync(resolve(import.meta.dirname, 'packs', name), 'utf8'));

/** What people have written in this world, each row in all languages that it is known in. */
const texts: Record<string, string>[] = read('userTexts.json');

/**
 * Leaves the region out: 'pt-BR' becomes 'pt', and a missing language an empty string.
 */
const baseOf = (language: unknown) => String(language ?? '').toLowerCase().split('-')[0];

export const routes: Routes = {
  'PUT /apis/settings': ({ me, body }) => {
    if (!/^[a-z]{2,3}(-[a-z]{2,4})?$/i.test(String(body.language))) refuse(400, 'There is no such language');
    me.language = body.language;
    return { message: 'Settings saved', settings: { language: me.language } };
  },

  'POST /apis/translate': ({ body }) => {
    const wanted = String(body.text ?? '').trim();
    if (!wanted) refuse(400, 'There is nothing to translate');
    for (const row of texts) {
      // Only a whole text matches, in whichever language it was written. The first row that has it
      // answers, in English if the row lacks the target language.
      const source = Object.keys(row).find((language) => row[language] === wanted);
      const text = row[baseOf(body.target)] ?? row.en;
      if (source) return { text, source };
    }
    return refuse(422, 'This text could not be translated');
  },
};

export const open: OpenRoutes = {
  'GET /i18n/:file': ({ params }) => /^[a-z]+\.json$/.test(params.file) ? read(params.file) : refuse(404, 'Not found'),
};
