import type { SQLiteDatabase } from 'expo-sqlite';
import { openDatabaseFile } from './databaseFile';
import { inTurn } from './inTurn';

/** Fills a "?" of a statement. A boolean is stored as 1 or 0. */
export type SqlValue = string | number | boolean | null;

/** One statement a call. Its text is fixed: whatever varies goes into `values`. */
export interface Sql {
  /** Writes, and tells how many rows changed. */
  run(statement: string, values?: SqlValue[]): Promise<number>;
  /** Reads all rows. */
  all<Row>(statement: string, values?: SqlValue[]): Promise<Row[]>;
}

export interface Database extends Sql {
  /** All of it or nothing. Use only the `sql` that is handed in: any other call waits for the transaction's end. */
  transaction<Result>(work: (sql: Sql) => Promise<Result>): Promise<Result>;
}

// A connection has one transaction: a write beside it would be rolled back with it, and a read would see half of it.
// One queue serves all files, because a browser can't open two at once.
const queue = inTurn();

/**
 * Ends the app once all that was asked for is done, and begins nothing more: Android keeps a file locked that is left in the
 * middle of a write.
 */
export const afterWrites = (end: () => Promise<void>) =>
  queue(() => end().then(() => new Promise<never>(() => undefined)));

/** What SQLite says of a file that it will never read again. */
const BROKEN = /disk image is malformed|malformed database schema|not a database/;

const sqlOf = (file: SQLiteDatabase): Sql => ({
  run: async (statement, values = []) => (await file.runAsync(statement, values)).changes,
  all: (statement, values = []) => file.getAllAsync(statement, values),
});

/**
 * An SQLite file, opened by its first call; `setUp` then makes its tables. Calls run in the order they were made.
 * When it can't be opened, as in a browser's second tab, each call rejects and the next one tries again. A broken file is
 * deleted by the call that finds it so, and the next one begins anew.
 */
export function database(name: string, setUp: (sql: Sql) => Promise<unknown>): Database {
  let file: SQLiteDatabase | undefined;
  let opened: SQLiteDatabase | undefined;

  async function open() {
    // Opened twice it is the same to Android, which closes it as soon as the first is forgotten.
    file ??= await openDatabaseFile(name);
    await setUp(sqlOf(file));
    return file;
  }

  async function forgetBroken(error: unknown) {
    if (!file || !BROKEN.test(String(error))) return;
    await file.closeAsync();
    file = opened = undefined;
    await (await import('expo-sqlite')).deleteDatabaseAsync(name);
  }

  const withFile = <Result>(work: (file: SQLiteDatabase) => Promise<Result>) =>
    queue(async () => {
      try {
        return await work((opened ??= await open()));
      } catch (error) {
        await forgetBroken(error);
        throw error;
      }
    });

  return {
    run: (statement, values) => withFile((file) => sqlOf(file).run(statement, values)),
    all: (statement, values) => withFile((file) => sqlOf(file).all(statement, values)),
    transaction: (work) =>
      withFile(async (file) => {
        let result!: Awaited<ReturnType<typeof work>>;
        await file.withTransactionAsync(async () => {
          result = await work(sqlOf(file));
        });
        return result;
      }),
  };
}
