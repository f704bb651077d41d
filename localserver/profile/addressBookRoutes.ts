/*
 * Stands in for the address book of a phone, with one book for each device. A book is filled with
 * sample contacts when it is first asked for and is then kept and edited in place. Reading
 * contacts and adding one each need their own permission, which a test can take away; replacing
 * the book or asking what is refused needs none.
 */
import * as v from 'valibot';
import { list, optional, requiredText, text, withInput } from '../core/input';
import { relations } from './relations';
import { type Call, type OpenRoutes, refuse } from '../core/request';
import { deviceField, deviceIdOf } from '../core/testControls';
import { roomState, type World } from '../core/world';

const contact = v.object({ name: text(), numbers: list(text(), 20), thumbnail: optional(text()) });
type Contact = v.InferOutput<typeof contact>;

interface Book {
  contacts: Contact[];
  /**
   * The permissions that the user has denied; an empty list means that all are granted.
   */
  refused: string[];
}

/**
 * Awkward entries on purpose for whoever reads the book: local and foreign numbers, a short one,
 * two numbers, no number at all, and an empty name.
 */
const strangers: Contact[] = [
  { name: 'AC repair Bilal', numbers: ['055 903 1188'] },
  { name: 'Dentist', numbers: ['04 555 0142', '+971 58 900 2741'] },
  { name: 'Teta ❤️', numbers: ['+961 3 555 019'] },
  { name: 'أبو سالم', numbers: ['0509017733'] },
  { name: 'Police', numbers: ['999'] },
  { name: 'Yoga studio', numbers: [] },
  { name: '', numbers: ['+971 52 901 6604'] },
];

/**
 * Splits the last nine digits, so "+971501234567" becomes "+971 50 123 4567". A number that
 * doesn't end in nine digits stays as it is.
 */
const spaced = (number: string) => number.replace(/(\d\d)(\d{3})(\d{4})$/, ' $1 $2 $3');

/** The demo user's: people she follows, some that she doesn't yet, and people without an account. */
function seededContacts(world: World, origin: string): Contact[] {
  // The first person of the world owns the book and so isn't in it.
  const [owner, ...others] = world.people;
  const people = others.filter((person) => person.mobileno && person.accountType !== 'business');
  // Up to eight people whom the owner follows, or up to eight whom she doesn't.
  const some = (followed: boolean) =>
    people.filter((person) => relations(world).follows.has(owner._id, person._id) === followed).slice(0, 8);
  const known = [...some(true), ...some(false)].map(({ name, mobileno, image }, index) => ({
    name,
    // As people write them: with the calling code, or with a zero.
    numbers: [index % 3 === 2 ? spaced(mobileno).replace('+971 ', '0') : spaced(mobileno)],
    thumbnail: image && index % 2 === 0 ? `${origin}/${image}` : undefined,
  }));
  return [...known, ...strangers].sort((a, b) => a.name.localeCompare(b.name));
}

const books = roomState(() => new Map<string, Book>());

/**
 * Gives the stored book itself, not a copy, so callers may change it directly. The origin for
 * thumbnails comes from the call that creates the book.
 */
function bookOf(call: Call & { input: { device?: string } }) {
  const book = books(call.world).get(deviceIdOf(call)) ?? {
    contacts: seededContacts(call.world, `http://${call.headers.host}`),
    refused: [],
  };
  books(call.world).set(deviceIdOf(call), book);
  return book;
}

const allowed = (book: Book, permission: string) =>
  book.refused.includes(permission) ? refuse(403, 'The user has refused this') : book;

/** A browser has no address book: here is one for each device. */
export const openRoutes: OpenRoutes = {
  /** Replaces the device's `contacts`, or what its user has `refused`: "contacts", "writeContacts". */
  'POST /test/contacts': withInput(
    {
      ...deviceField,
      contacts: optional(list(contact, 10_000)),
      refused: optional(list(v.picklist(['contacts', 'writeContacts']), 2)),
    },
    (call) => {
      const book = bookOf(call);
      // What isn't sent keeps its present value, while an empty list does replace it: `refused:
      // []` grants everything again.
      const { contacts = book.contacts, refused = book.refused } = call.input;
      Object.assign(book, { contacts, refused });
    },
  ),

  'GET /test/contacts': withInput(deviceField, (call) => ({ contacts: allowed(bookOf(call), 'contacts').contacts })),

  'GET /test/contacts/refused': withInput(deviceField, (call) => ({ refused: bookOf(call).refused })),

  'POST /test/contacts/add': withInput({ ...deviceField, name: text(), number: requiredText() }, (call) => {
    const { name, number } = call.input;
    allowed(bookOf(call), 'writeContacts').contacts.push({ name, numbers: [number] });
  }),
};
