import type { Around } from './natives';

type Rows = { columns: string[]; rows: string[][] };

export function storage({ device, expo }: Around) {
  const { records, secrets } = device;
  /** Runs the few SQL statements that `app/platform/keyValueStorage.ts` uses. */
  function run(sql: string, values: string[]): Rows {
    const nothing = { columns: [], rows: [] };
    if (sql.startsWith('SELECT value FROM storage WHERE key = ?')) {
      const value = records.get(values[0]);
      return { columns: ['value'], rows: value === undefined ? [] : [[value]] };
    }
    if (sql.startsWith('SELECT key FROM storage'))
      return { columns: ['key'], rows: [...records.keys()].map(key => [key]) };
    if (sql.startsWith('INSERT OR REPLACE INTO storage')) {
      if (device.isFull) throw new Error('database or disk is full');
      for (let i = 0; i < values.length; i += 2) records.set(values[i], values[i + 1]);
      return nothing;
    }
    if (sql.startsWith('DELETE FROM storage WHERE key = ?')) {
      records.delete(values[0]);
      return nothing;
    }
    if (sql.startsWith('CREATE TABLE IF NOT EXISTS storage')) return nothing;
    throw new Error(`The phone's stand-in doesn't know this SQL: ${sql}`);
  }

  class NativeDatabase extends expo.SharedObject {
    async initAsync() {}
    async closeAsync() {}
    async execAsync(sql: string) {
      run(sql, []);
    }
    async prepareAsync(statement: NativeStatement, sql: string) {
      statement.sql = sql;
    }
  }

  class NativeStatement extends expo.SharedObject {
    sql = '';
    private found: Rows = { columns: [], rows: [] };
    async runAsync(_: NativeDatabase, values: Record<string, string>) {
      this.found = run(this.sql, Object.values(values));
      return { lastInsertRowId: 0, changes: 1, firstRowValues: this.found.rows.shift() ?? [] };
    }
    async stepAsync() {
      return this.found.rows.shift() ?? null;
    }
    async getAllAsync() {
      return this.found.rows.splice(0);
    }
    async getColumnNamesAsync() {
      return this.found.columns;
    }
    async resetAsync() {}
    async finalizeAsync() {}
  }

  return {
    ExpoSQLite: {
      NativeDatabase,
      NativeStatement,
      defaultDatabaseDirectory: '/SQLite',
      ensureDatabasePathExistsAsync: async () => undefined,
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
    },
  };
}
