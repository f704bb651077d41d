import type { Database } from 'sql.js';
import { execute, loadSqlite } from '../support/sqlite';

/** One phone's database files, which outlive a restart of its app. The fake of expo-sqlite calls what this gives back. */
export async function startSqlite() {
  const sqlite = await loadSqlite();
  const files: Record<string, Database> = {};
  return (path: string, source: string, values: string) =>
    JSON.stringify(execute((files[path] ??= new sqlite.Database()), source, JSON.parse(values)));
}
