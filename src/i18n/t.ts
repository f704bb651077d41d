import { USE_LOCAL_SERVER } from '#/core/config';
import { countForm } from './countForm';
import { languageOf } from './languages';

/** English text to translation. A text with `{{places}}` stands for all texts that have something in those places. */
export type Phrases = Record<string, string>;

interface Template {
  /** What stands before the first place and after the last one: most texts fail here already. */
  head: string;
  tail: string;
  pattern: string;
  names: string[];
  translation: string;
  /** Made when first needed. */
  expression?: RegExp;
}

declare global {
  /** Against a local server only: the texts that were shown in English for want of a translation. */
  var plendiUntranslated: Set<string> | undefined;
}

const numbers = ['n', 'left', 'total'];
const rightToLeft = /[\u0590-\u08ff]/;
const arabicQuestionMark = ['ar', 'fa', 'fa-AF', 'ur', 'ps'];
const REMEMBERED = 5000;

let language = 'en';
let isRTL = false;
let phrases = new Map<string, string>();
let lowerCase = new Map<string, string>();
let templates: Template[] = [];
const remembered = new Map<string, string>();

let heard: (code: string) => void = () => undefined;

/** Hears every change of the language, before anything is drawn in it. */
export function onLanguage(listener: (code: string) => void) {
  heard = listener;
}

/** The code of the language that texts appear in. */
export const getLanguage = () => language;

/** Texts appear in this language from now on; those on the screen stay until they are drawn anew. */
export function setActiveLanguage(code: string, dictionary: Phrases = {}) {
  language = code;
  heard(code);
  isRTL = languageOf(code)?.rtl ?? false;
  phrases = new Map();
  lowerCase = new Map();
  templates = [];
  remembered.clear();
  for (const [english, translation] of Object.entries(dictionary)) {
    // A downloaded dictionary may hold anything.
    if (!translation || typeof translation !== 'string') continue;
    phrases.set(english, translation);
    if (english.includes('{{')) templates.push(templateOf(english, translation));
    else lowerCase.set(english.toLowerCase(), translation);
  }
  // The longest first: "{{name}} liked your post" would take in the beginning of a longer sentence.
  templates.sort((one, other) => other.pattern.length - one.pattern.length);
}

function templateOf(english: string, translation: string): Template {
  // Every second part is the name of a place.
  const parts = english.split(/\{\{(\w+)\}\}/);
  const pattern = parts.map((part, index) => {
    if (index % 2 === 0) return part.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
    return numbers.includes(part) ? '([\\d.,]+[KkMm]?)' : '(.+?)';
  });
  return {
    head: parts[0],
    tail: parts[parts.length - 1],
    pattern: `^${pattern.join('')}$`,
    names: parts.filter((_, index) => index % 2 === 1),
    translation,
  };
}

const wordOf = (text: string) => phrases.get(text) ?? lowerCase.get(text.toLowerCase());

/** Whether a text begins in a script that runs against the line. */
function runsAgainst(text: string, fromRight: boolean) {
  const letter = /\p{L}/u.exec(text)?.[0];
  return letter !== undefined && rightToLeft.test(letter) !== fromRight;
}

/** The first letter decides in which direction a line runs: a name in another script would turn the whole sentence. */
const aligned = (text: string, fromRight = isRTL) =>
  runsAgainst(text, fromRight) ? (fromRight ? '\u200f' : '\u200e') + text : text;

/** Set apart, a name in another script keeps its own signs in place: "Yes!" would become "!Yes". */
const apart = (value: string) => (runsAgainst(value, isRTL) ? `\u2068${value}\u2069` : value);

/** An Arabic text may hold the forms of a count, with " | " between them. */
function fill(text: string, values: Record<string, string | number>) {
  const form = language === 'ar' && text.includes(' | ') ? countForm(text.split(' | '), values.n) : text;
  return form.replace(/\{\{(\w+)\}\}/g, (place, name: string) => apart(String(values[name] ?? place)));
}

function byTemplate(text: string) {
  for (const template of templates) {
    if (!text.startsWith(template.head) || !text.endsWith(template.tail)) continue;
    template.expression ??= new RegExp(template.pattern);
    const found = template.expression.exec(text);
    if (found)
      return fill(
        template.translation,
        Object.fromEntries(template.names.map((name, index) => [name, wordOf(found[index + 1]) ?? found[index + 1]])),
      );
  }
}

/** "Save" also serves "Save!" and "Save…". */
function withoutEnding(text: string) {
  let end = text.length;
  while (end > 0 && '.!:…?'.includes(text[end - 1])) end -= 1;
  const word = end < text.length ? wordOf(text.slice(0, end)) : undefined;
  const ending = text.slice(end);
  return word && word + (ending === '?' && arabicQuestionMark.includes(language) ? '؟' : ending);
}

function lookUp(text: string) {
  const core = text.trim();
  if (!/[a-z]/i.test(core)) return text;
  const translation = phrases.get(core) ?? byTemplate(core) ?? lowerCase.get(core.toLowerCase()) ?? withoutEnding(core);
  if (translation === undefined) {
    noteMissing(core);
    return text;
  }
  const start = text.length - text.trimStart().length;
  // Arabic writes "and" together with the next word.
  const end = language === 'ar' && translation === 'و' ? '' : text.slice(start + core.length);
  return text.slice(0, start) + aligned(translation) + end;
}

function noteMissing(text: string) {
  // A translation may hold Latin words; "5K" is none.
  if (USE_LOCAL_SERVER && /[a-z]{2}/i.test(text) && !/[\u0600-\u06ff\u0900-\u09ff]/.test(text))
    (globalThis.plendiUntranslated ??= new Set()).add(text);
}

/** Translates a finished text, its numbers and names included. Texts that aren't in the dictionary stay as they are. */
export function tr(text: string): string {
  if (language === 'en' || text.length < 2) return text;
  const known = remembered.get(text);
  if (known !== undefined) return known;
  if (remembered.size > REMEMBERED) remembered.clear();
  const translation = lookUp(text);
  remembered.set(text, translation);
  return translation;
}

/**
 * The text in the user's language, with its `{{places}}` filled in as they are. What is drawn is translated by itself:
 * this is for notifications, texts that leave the app, and labels for screen readers.
 */
export function t(text: string, values?: Record<string, string | number>): string {
  if (!values) return tr(text);
  const translation = phrases.get(text);
  if (translation !== undefined) return aligned(fill(translation, values));
  if (language !== 'en') noteMissing(text);
  return aligned(fill(text, values), false);
}

/** For a button whose English word is a noun too: "Post" takes the row "Post (verb)" where the language has one. */
export const asVerb = (word: string) => phrases.get(`${word} (verb)`) ?? tr(word);

/** The other way round: "Resume" as a paper takes the row "Resume (noun)". */
export const asNoun = (word: string) => phrases.get(`${word} (noun)`) ?? tr(word);
