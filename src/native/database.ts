import { deleteDatabaseAsync, openDatabaseAsync } from 'expo-sqlite';
import { queueStatements } from './database/queueStatements';
import type { SqlDatabase } from './database/types';

export type { SqlDatabase, SqlStatements } from './database/types';

const opened = new Map<string, Promise<SqlDatabase>>();

/** Opens the file of that name in the app's own folder, or makes it. Whoever opens it shares it. */
export function openDatabase(name: string): Promise<SqlDatabase> {
  const database = opened.get(name) ?? open(name);
  opened.set(name, database);
  database.catch(() => opened.delete(name));
  return database;
}

async function open(name: string) {
  const connection = await openDatabaseAsync(name);
  await connection.execAsync('PRAGMA journal_mode = WAL; PRAGMA busy_timeout = 1000');
  return queueStatements({
    run: async (sql, values = []) => void (await connection.runAsync(sql, values)),
    all: (sql, values = []) => connection.getAllAsync(sql, values),
    close: () => connection.closeAsync(),
  });
}

/** Whoever still has it open can neither read nor write any more. */
export async function deleteDatabase(name: string): Promise<void> {
  const database = opened.get(name);
  opened.delete(name);
  await database?.then(({ close }) => close()).catch(() => {});
  await deleteDatabaseAsync(name).catch((error) => {
    if (!/not found/i.test(String(error))) throw error;
  });
}
