import { expect, test } from 'vitest';
import { layFile } from '#tests/sqlite';
import { database } from './database';

const notes = (name: string) => database(name, (sql) => sql.run('CREATE TABLE IF NOT EXISTS notes (text TEXT UNIQUE)'));
const INSERT = 'INSERT INTO notes VALUES (?)';

test('a failed transaction takes back its own writes only, and nobody reads half of it', async () => {
  const store = notes('one.db');
  const hostile = "'); DROP TABLE notes; --";
  const [failed, read, written, counted] = await Promise.allSettled([
    store.transaction(async (sql) => {
      await sql.run(INSERT, ['twice']);
      await sql.run(INSERT, ['twice']);
    }),
    store.all('SELECT * FROM notes'),
    store.run(INSERT, [hostile]),
    store.transaction((sql) => sql.run(INSERT, ['kept'])),
  ]);
  expect([failed.status, read, written, counted]).toMatchObject([
    'rejected',
    { value: [] },
    { value: 1 },
    { value: 1 },
  ]);
  expect(await store.all('SELECT * FROM notes')).toEqual([{ text: hostile }, { text: 'kept' }]);
});

test('an opening that fails is tried again by the next call, and one that works is the last', async () => {
  let openings = 0;
  const store = database('two.db', async () => {
    if (++openings === 1) throw new Error('The disk is full');
  });
  await expect(store.all('SELECT 1')).rejects.toThrow('The disk is full');
  await Promise.all([store.all('SELECT 1'), store.all('SELECT 2')]);
  expect(openings).toBe(2);
});

test.each([
  ['not a database', () => layFile('three.db', 'half of something '.repeat(99))],
  [
    'malformed database schema',
    async () => {
      const file = await layFile('three.db');
      file.run(
        "PRAGMA writable_schema = ON; INSERT INTO sqlite_schema VALUES ('table', 'notes', 'notes', 2, 'CREATE TA')",
      );
      file.run('PRAGMA writable_schema = RESET');
    },
  ],
])('a file that is broken (%s) is begun anew', async (why, lay) => {
  await lay();
  const store = notes('three.db');
  await expect(store.run(INSERT, ['lost'])).rejects.toThrow(why);
  await store.run(INSERT, ['kept']);
  expect(await store.all('SELECT * FROM notes')).toEqual([{ text: 'kept' }]);
});
