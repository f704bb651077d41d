// Joins the rows of every phrases.ts into one dictionary per language. Runs wherever it is imported, too.
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

const languages = ['ar', 'hi', 'bn'];
const source = resolve(import.meta.dirname, '../src');
const target = join(source, 'i18n/dictionaries');

const files = readdirSync(source, { recursive: true, encoding: 'utf8' })
  .filter((file) => /(^|[\\/])phrases\.ts$/.test(file))
  .sort();
const common = join('ui', 'phrases.ts');

const faults: string[] = [];
const known = new Map<string, { file: string; row: string[] }>();

const places = (text: string) => (text.match(/\{\{\w+\}\}/g) ?? []).sort().join(' ');

/** Arabic may give the forms of a count: "منشوران | {{n}} منشورات | {{n}} منشورًا | {{n}} منشور". The one for two needs no number. */
const formsOf = (text: string) =>
  text
    .split(' | ')
    .map((form, index, forms) => (forms.length > 1 && index === 0 && !form.includes('{{n}}') ? `${form}{{n}}` : form));

function faultOf(row: string[]) {
  const [english] = row;
  if (row.length !== languages.length + 1) return 'needs English, Arabic, Hindi and Bengali';
  if (row.some((text) => !text.trim())) return 'has a blank text';
  if (row.some((text) => text !== text.trim())) return 'begins or ends with a space';
  if (english.length < 2 || !/[a-z]/i.test(english) || english.includes('\n'))
    return 'would never be found: it takes two characters, one of them a letter, on one line';
  if (new Set(places(english).split(' ')).size !== places(english).split(' ').length) return 'names a place twice';
  if (row.flatMap(formsOf).some((text) => places(text) !== places(english)))
    return 'has other {{places}} in a translation';
}

// The common words come first: they settle what two rooms translate differently.
for (const file of [common, ...files.filter((one) => one !== common)]) {
  const { phrases } = (await import(pathToFileURL(join(source, file)).href)) as { phrases: string[][] };
  for (const row of phrases) {
    const former = known.get(row[0]);
    const fault = faultOf(row);
    if (fault) faults.push(`${file}: "${row[0]}" ${fault}`);
    else if (!former) known.set(row[0], { file, row });
    else if (former.row.join('\n') !== row.join('\n') && (former.file !== common || file === common)) {
      faults.push(
        `${file}: "${row[0]}" is translated differently in ${former.file}. Agree on one, or settle it in ${common}.`,
      );
    }
  }
}

if (faults.length) {
  console.error(faults.join('\n'));
  process.exit(1);
}

mkdirSync(target, { recursive: true });
for (const [index, language] of languages.entries()) {
  const file = join(target, `${language}.json`);
  const text = JSON.stringify(
    Object.fromEntries([...known.values()].map(({ row }) => [row[0], row[index + 1]])),
    null,
    1,
  );
  // Left alone when nothing changed, so that a running build doesn't start again.
  if (!existsSync(file) || readFileSync(file, 'utf8') !== text) writeFileSync(file, text);
}
