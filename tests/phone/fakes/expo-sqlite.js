import { fault } from '../android/bridge';
import { expoModule, recorded, SharedObject } from '../android/modules';

// Real SQLite, on Node's side: see ../sqlite.ts.
const execute = (database, source, values = []) =>
  JSON.parse(globalThis.sqlite(database.path, source, JSON.stringify(values)));

const open = new Set();

class NativeDatabase extends SharedObject {
  constructor(path) {
    super();
    // SQLiteModule.kt gives the same one again, and NativeDatabase.kt ends with the first that is forgotten.
    if (open.has(path)) fault(`${path} was opened twice`);
    open.add(path);
    this.path = path;
  }

  initAsync = async () => {};
  execAsync = async (source) => void execute(this, source);
  prepareAsync = async (statement, source) => void (statement.source = source);
}

class NativeStatement extends SharedObject {
  async runAsync(database, values) {
    const { rows, changes } = execute(database, this.source, Object.values(values));
    this.rows = rows;
    return { changes, firstRowValues: rows.length ? Object.values(rows[0]) : null };
  }

  getColumnNamesAsync = async () => Object.keys(this.rows[0]);
  getAllAsync = async () => this.rows.slice(1).map(Object.values);
  finalizeAsync = async () => {};
}

expoModule('ExpoSQLite', {
  NativeDatabase,
  NativeStatement,
  defaultDatabaseDirectory: '/data/SQLite',
  ...recorded('ensureDatabasePathExistsAsync'),
});
