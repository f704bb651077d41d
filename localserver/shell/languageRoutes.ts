import { existsSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { type OpenRoutes, refuse, type Routes } from '../core/request';

const fileOf = (name: string) => resolve(import.meta.dirname, 'packs', name);
const read = (name: string) => JSON.parse(readFileSync(fileOf(name), 'utf8'));

/** What people have written in this world, each row in all languages that it is known in. */
const texts: Record<string, string>[] = read('userTexts.json');

const baseOf = (language: unknown) =>
  String(language ?? '')
    .toLowerCase()
    .split('-')[0];

export const routes: Routes = {
  'PUT /apis/settings': ({ me, body }) => {
    if (!/^[a-z]{2,3}(-[a-z]{2,4})?$/i.test(String(body.language))) refuse(400, 'There is no such language');
    me.language = body.language;
    return { message: 'Settings saved', settings: { language: me.language } };
  },

  'POST /apis/translate': ({ body }) => {
    const wanted = String(body.text ?? '').trim();
    if (!wanted) refuse(400, 'There is nothing to translate');
    const row = texts.find((one) => Object.values(one).includes(wanted));
    const text = row && (row[baseOf(body.target)] ?? row.en);
    if (!text || text === wanted) return refuse(422, 'This text could not be translated');
    return { text, source: Object.keys(row).find((language) => row[language] === wanted) };
  },
};

export const openRoutes: OpenRoutes = {
  'GET /i18n/:file': ({ params }) =>
    /^[a-z-]+\.json$/i.test(params.file) && existsSync(fileOf(params.file))
      ? read(params.file)
      : refuse(404, 'Not found'),
};
