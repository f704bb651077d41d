import { relations } from './relations';
import { type Call, type OpenRoutes, refuse } from '../core/request';
import { deviceIdOf } from '../core/testControls';
import { roomState, type World } from '../core/world';

interface Contact {
  name: string;
  numbers: string[];
  thumbnail?: string;
}

interface Book {
  contacts: Contact[];
  refused: string[];
}

const strangers: Contact[] = [
  { name: 'AC repair Bilal', numbers: ['055 903 1188'] },
  { name: 'Dentist', numbers: ['04 555 0142', '+971 58 900 2741'] },
  { name: 'Teta ❤️', numbers: ['+961 3 555 019'] },
  { name: 'أبو سالم', numbers: ['0509017733'] },
  { name: 'Police', numbers: ['999'] },
  { name: 'Yoga studio', numbers: [] },
  { name: '', numbers: ['+971 52 901 6604'] },
];

const spaced = (number: string) => number.replace(/(\d\d)(\d{3})(\d{4})$/, ' $1 $2 $3');

/** The demo user's: people she follows, some that she doesn't yet, and people without an account. */
function seededContacts(world: World, origin: string): Contact[] {
  const [owner, ...others] = world.people;
  const people = others.filter((person) => person.mobileno && person.accountType !== 'business');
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

function bookOf(call: Call) {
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
  'POST /test/contacts': (call) => {
    const book = bookOf(call);
    const { contacts = book.contacts, refused = book.refused } = call.body;
    if (!Array.isArray(contacts) || !Array.isArray(refused)) refuse(400, 'Send lists');
    Object.assign(book, { contacts, refused });
  },

  'GET /test/contacts': (call) => ({ contacts: allowed(bookOf(call), 'contacts').contacts }),

  'GET /test/contacts/refused': (call) => ({ refused: bookOf(call).refused }),

  'POST /test/contacts/add': (call) => {
    const { name, number } = call.body;
    allowed(bookOf(call), 'writeContacts').contacts.push({ name: String(name), numbers: [String(number)] });
  },
};
