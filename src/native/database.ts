/*
 * Opens SQLite files through expo-sqlite. Callers of one name share a connection, on which their
 * statements and transactions run one after another.
 */
import { deleteDatabaseAsync, openDatabaseAsync } from 'expo-sqlite';
import { queueStatements } from './database/queueStatements';
import { shareDatabases } from './database/shareDatabases';

export type { SqlDatabase, SqlStatements } from './database/types';

export const { openDatabase, deleteDatabase } = shareDatabases({
  async open(name) {
    const connection = await openDatabaseAsync(name);
    await connection.execAsync('PRAGMA journal_mode = WAL; PRAGMA busy_timeout = 1000');
    return queueStatements({
      run: async (sql, values = []) => void (await connection.runAsync(sql, values)),
      all: (sql, values = []) => connection.getAllAsync(sql, values),
      close: () => connection.closeAsync(),
    });
  },

  remove: (name) =>
    deleteDatabaseAsync(name).catch((error) => {
      // A file that was never made counts as deleted; other failures reach the caller.
      if (!/not found/i.test(String(error))) throw error;
    }),
});
