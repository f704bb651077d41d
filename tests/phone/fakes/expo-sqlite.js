import { expoModule, recorded, SharedObject } from '../android/modules';

// Real SQLite, on Node's side: see ../sqlite.ts.
const execute = (database, source, values = []) =>
  JSON.parse(globalThis.sqlite(database.path, source, JSON.stringify(values)));

class NativeDatabase extends SharedObject {
  constructor(path) {
    super();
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
