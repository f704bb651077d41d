import { beforeEach, expect, test, vi } from 'vitest';
import { getLanguage, setActiveLanguage, t, tr } from './t';

vi.hoisted(() => (globalThis.plendiSettings = { USE_LOCAL_SERVER: true }));

const phrases = {
  Save: 'حفظ',
  save: 'احفظ',
  Delete: 'حذف',
  'Are you sure?': 'هل أنت متأكد؟',
  '{{n}} likes': 'إعجابان | {{n}} إعجابات | {{n}} إعجابًا | {{n}} إعجاب',
  '{{n}} views': 'مشاهدتان | {{n}} مشاهدات | {{n}} مشاهدة',
  and: 'و',
  '{{name}} liked your post': 'أعجب منشورك {{name}}',
  '{{name}} liked your post in {{group}}': 'في {{group}}، أعجب منشورك {{name}}',
  '{{name}} (admin)': '{{name}} (مشرف)',
  '{{who}} joined': '{{who}} انضم',
  Empty: '',
};

beforeEach(() => setActiveLanguage('ar', phrases));

/** Without the invisible signs around names in another script. */
const seen = (text: string) => text.replace(/[\u2068\u2069]/g, '');

test.each([
  ['Save', 'حفظ'],
  [' \n Save ', ' \n حفظ '],
  // Letter case: as written first, any other afterwards.
  ['save', 'احفظ'],
  ['DELETE', 'حذف'],
  // The end of a sentence.
  ['Save!!', 'حفظ!!'],
  ['Delete?', 'حذف؟'],
  ['Delete??', 'حذف??'],
  ['Delete .', 'Delete .'],
  ['Are you sure?', 'هل أنت متأكد؟'],
  // Arabic writes it together with the next word.
  [' and ', ' و'],
  // Numbers.
  ['2 likes', 'إعجابان'],
  ['10 likes', '10 إعجابات'],
  ['11 likes', '11 إعجابًا'],
  ['1,205 likes', '1,205 إعجابات'],
  ['1,200 likes', '1,200 إعجاب'],
  ['100 views', '100 مشاهدة'],
  ['1.2K likes', '\u200f1.2K إعجاب'],
  ['-3 likes', '-3 likes'],
  ['many likes', 'many likes'],
  // Names, whatever is in them; words among them are translated.
  ['$& Co liked your post', 'أعجب منشورك $& Co'],
  ['{{group}} liked your post in B', 'في B، أعجب منشورك {{group}}'],
  ['delete liked your post', 'أعجب منشورك حذف'],
  ['Layla\nOmar liked your post', 'Layla\nOmar liked your post'],
  ['Layla liked your post!', 'Layla liked your post!'],
  // The longer sentence isn't taken for a name in the shorter one.
  ['Layla liked your post in Desert Hikers', 'في Desert Hikers، أعجب منشورك Layla'],
  ['Layla (admin)', '\u200fLayla (مشرف)'],
  // Nothing to translate.
  ['Empty', 'Empty'],
  ['A', 'A'],
  ['250', '250'],
  ['مرحبا', 'مرحبا'],
  ['Unknown', 'Unknown'],
])('%j in Arabic is %j, the first time and later', (english, arabic) => {
  expect([seen(tr(english)), seen(tr(english))]).toEqual([arabic, arabic]);
});

test('values are filled in as they are', () => {
  expect(t('{{name}} liked your post', { name: 'Delete' })).toBe('أعجب منشورك \u2068Delete\u2069');
  expect(t('{{name}} liked your post', { name: '$& {{name}}' })).toBe('أعجب منشورك \u2068$& {{name}}\u2069');
  expect(t('{{name}} liked your post', { name: 'عمر' })).toBe('أعجب منشورك عمر');
  expect(t('{{n}} new of {{total}}', { n: 0 })).toMatch(/^0 new of /);
  expect(t('{{n}} likes', { n: 3 })).toBe('3 إعجابات');
});

test('a name in another script leaves the direction of the sentence as it is', () => {
  expect(t('{{who}} joined', { who: 'Omar' })).toBe('\u200f\u2068Omar\u2069 انضم');
  setActiveLanguage('en');
  expect(t('{{who}} joined', { who: 'عمر' })).toBe('\u200e\u2068عمر\u2069 joined');
  expect(t('{{who}} joined', { who: 'Omar' })).toBe('Omar joined');
});

test('another language takes effect at once, English needs no dictionary', () => {
  expect(tr('Save')).toBe('حفظ');
  setActiveLanguage('he', { Save: 'שמירה' });
  expect(tr('Save?')).toBe('שמירה?');
  setActiveLanguage('en');
  expect(tr('Save')).toBe('Save');
  expect(getLanguage()).toBe('en');
});

test('texts without a translation are listed for the developer, numbers and translated ones are not', () => {
  globalThis.plendiUntranslated = undefined;
  for (const text of ['Nobody translated this', '1.2K', 'مع Plendi', 'Save']) tr(text);
  t('Nor this, {{name}}', { name: 'Layla' });
  expect([...(globalThis.plendiUntranslated ?? [])]).toEqual(['Nobody translated this', 'Nor this, {{name}}']);
});
