// Takes the place of expo-sqlite in tests without a browser: real SQLite, in memory.
import { createRequire } from 'node:module';
import type { Database, SqlJsStatic, SqlValue } from 'sql.js';

/** Node's own build of it, also inside a page. */
export const loadSqlite = (): Promise<SqlJsStatic> => createRequire(`${process.cwd()}/`)('sql.js')();

export function execute(file: Database, source: string, values: unknown[] = []) {
  const statement = file.prepare(source, values as SqlValue[]);
  try {
    const rows = [];
    while (statement.step()) rows.push(statement.getAsObject());
    return { rows, changes: file.getRowsModified() };
  } finally {
    statement.free();
  }
}

const files = new Map<string, Database>();

/** What lies under that name before the app opens it. */
export async function layFile(name: string, content?: string) {
  const file = new (await loadSqlite()).Database(content === undefined ? undefined : new TextEncoder().encode(content));
  files.set(name, file);
  return file;
}

export const deleteDatabaseAsync = async (name: string) => void files.delete(name);

export async function openDatabaseAsync(name: string) {
  const file = files.get(name) ?? (await layFile(name));
  return {
    closeAsync: async () => file.close(),
    runAsync: async (source: string, values: unknown[]) => execute(file, source, values),
    getAllAsync: async (source: string, values: unknown[]) => execute(file, source, values).rows,
    async withTransactionAsync(work: () => Promise<void>) {
      file.run('BEGIN');
      try {
        await work();
        file.run('COMMIT');
      } catch (error) {
        file.run('ROLLBACK');
        throw error;
      }
    },
  };
}

/** Deletes every row. The tables stay, as the app makes them only once. */
export function emptyDatabases() {
  for (const file of files.values())
    for (const { name } of execute(file, "SELECT name FROM sqlite_master WHERE type = 'table'").rows)
      file.run(`DELETE FROM "${name}"`);
}
