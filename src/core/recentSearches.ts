import { useEffect, useState } from 'react';
import { database, type Sql } from '#/platform/database';
import { logFailure } from './net/errors';

/** One for each vertical. A table's name can't be a bound value, so only these go into a statement. */
const TABLES = ['recent', 'recentmotors', 'recentclassified', 'recentecommerce', 'recentfood', 'recentjob'] as const;

export type RecentTable = (typeof TABLES)[number];

export interface RecentSearch {
  id: number;
  /** Exactly as it was typed. */
  term: string;
}

// The terms belong to the phone: they outlast a sign-out.
const searches = database('searches.db', async (sql) => {
  for (const table of TABLES)
    await sql.run(`CREATE TABLE IF NOT EXISTS ${table} (id INTEGER PRIMARY KEY AUTOINCREMENT, term TEXT);`);
});

/** Gives the rows after the change, or nothing when the database fails: a search works without its history. */
const rowsAfter = (table: RecentTable, change?: (sql: Sql) => Promise<unknown>) =>
  searches
    .transaction(async (sql) => {
      await change?.(sql);
      return sql.all<RecentSearch>(`SELECT * FROM ${table} ORDER BY id DESC`);
    })
    .catch((error) => logFailure('Recent searches', error));

/** Keeps a term unless it is blank. Only property's table holds each term once. */
export const keepSearch = (table: RecentTable, term: string) =>
  rowsAfter(table, async (sql) => {
    if (!term.trim()) return;
    if (table === 'recent') await sql.run('DELETE FROM recent WHERE term = ?', [term]);
    await sql.run(`INSERT INTO ${table} (term) VALUES (?)`, [term]);
  });

/** A vertical's recent search terms, newest first. */
export function useRecentSearches(table: RecentTable) {
  const [recent, setRecent] = useState<RecentSearch[]>([]);

  useEffect(() => {
    void rowsAfter(table).then((rows) => rows && setRecent(rows));
  }, [table]);

  return {
    recent,
    /** Keeps the term and shows it. */
    add: (term: string) => void keepSearch(table, term).then((rows) => rows && setRecent(rows)),
    clear() {
      setRecent([]);
      void rowsAfter(table, (sql) => sql.run(`DELETE FROM ${table}`)).then((rows) => rows && setRecent(rows));
    },
  };
}
