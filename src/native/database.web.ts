/*
 * Runs SQLite in memory with sql.js and keeps each database as one file in the browser's store.
 * Opening loads the stored bytes; writes change the memory, and a delayed save copies the whole
 * database back.
 */
import { readFile, removeTree, writeFile } from './browser/fileStore';
import { createQueue } from './createQueue';
import { queueStatements } from './database/queueStatements';
import { shareDatabases } from './database/shareDatabases';
import { sqlJsConnection } from './database/sqlJsConnection';
import type { SqlDatabase } from './database/types';

export type { SqlDatabase, SqlStatements } from './database/types';

/** Saving writes the whole file, so it waits for a pause. */
const SAVE_AFTER_MS = 100;

const addressOf = (name: string) => `databases/${name}`;

export const { openDatabase, deleteDatabase } = shareDatabases({
  open,
  remove: async (name) => void (await removeTree(addressOf(name))),
});

async function open(name: string): Promise<SqlDatabase> {
  const [{ default: initSqlJs }, stored] = await Promise.all([import('sql.js'), readFile(addressOf(name))]);
  const { Database } = await initSqlJs({
    locateFile: () => require('sql.js/dist/sql-wasm-browser.wasm'),
  });
  const queue = createQueue();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const connection = sqlJsConnection(
    new Database(stored && new Uint8Array(await stored.arrayBuffer())),
    () => {
      // Each write starts the wait anew: writes at 0, 50 and 90 ms lead to one save at about 190
      // ms.
      clearTimeout(timer);
      // The save takes its turn in the queue that the statements use, so it can't copy a
      // transaction that is half done.
      timer = setTimeout(() => queue(save).catch(console.warn), SAVE_AFTER_MS);
    },
  );
  const save = async () =>
    writeFile(addressOf(name), new Blob([connection.copy() as Uint8Array<ArrayBuffer>]));
  const close = async () => {
    clearTimeout(timer);
    await connection.close();
  };
  return queueStatements({ ...connection, close }, queue);
}
