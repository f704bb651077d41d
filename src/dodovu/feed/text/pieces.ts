import type { NamedPerson } from '../records';
import { HANDLE } from './mentions';

/** A part of a text: plain, a hashtag, or the name of somebody known. */
export interface Piece {
  text: string;
  tag?: string;
  person?: NamedPerson;
}

// A mark that ends a hashtag is drawn with the letter that it belongs to: apart from it, it stands on a dotted circle.
const token = new RegExp(`([#@]${HANDLE}+)(\\p{M}*)`, 'gu');

/** Dots behind a name end its sentence. Without the look back a long row of them is read anew from each one. */
const withoutDots = (name: string) => name.replace(/(?<!\.)\.+$/, '');

const keyOf = ({ handle, name }: NamedPerson) => (handle || name.replace(/\s/g, '')).toLowerCase();

/** Finds the hashtags of a text, and the mentions of those who are known. */
export function piecesOf(text: string, mentioned?: NamedPerson[] | null): Piece[] {
  const known = new Map(mentioned?.map((person) => [keyOf(person), person]));
  const pieces: Piece[] = [];
  let end = 0;
  for (const { 1: found, 2: marks, index } of text.matchAll(token)) {
    const name = found.slice(1);
    const tag = found.startsWith('#') ? name : undefined;
    const person = tag === undefined ? known.get(withoutDots(name).toLowerCase()) : undefined;
    if (tag === undefined && !person) continue;
    const link = person ? withoutDots(found) : found + marks;
    if (index > end) pieces.push({ text: text.slice(end, index) });
    pieces.push({ text: link, tag, person });
    end = index + link.length;
  }
  if (end < text.length) pieces.push({ text: text.slice(end) });
  return pieces;
}
