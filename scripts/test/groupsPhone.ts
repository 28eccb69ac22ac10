/*
 * Builds a groups client for tests on top of an in-memory sql.js database. The raw connection is
 * wrapped so that statements queue, then prepared for the uid `ada`, and both the client and the
 * returned storage work on that one database. A test can therefore look through `storage` at the
 * tables that the client uses.
 */
import initSqlJs from 'sql.js';
import { createGroupsClient } from '../../src/messaging/groups/createGroupsClient';
import type { GroupsServer } from '../../src/messaging/groups/groupsServer';
import { createGroupsStorage } from '../../src/messaging/groups/storage/createGroupsStorage';
import { prepareGroupsDatabase } from '../../src/messaging/groups/storage/openGroupsDatabase';
import { queueStatements } from '../../src/native/database/queueStatements';
import { sqlJsConnection } from '../../src/native/database/sqlJsConnection';

/** The groups on Ada's phone, in a database that lies in memory. */
export async function createGroupsDatabase() {
  const { Database } = await initSqlJs({ locateFile: () => require('sql.js/dist/sql-wasm-browser.wasm') });
  const database = queueStatements(sqlJsConnection(new Database()));
  await prepareGroupsDatabase(database, 'ada');
  return database;
}

/** Her groups client, yet to be started. Aborting `life` closes her app. */
export async function createGroupsPhone(server: Partial<GroupsServer>) {
  const database = await createGroupsDatabase();
  const life = new AbortController();
  // A test passes just the server calls it needs. The cast hides the rest from the compiler, so
  // calling one that was left out throws.
  const client = createGroupsClient({
    uid: 'ada',
    mode: 'enabled',
    database,
    server: server as GroupsServer,
    // Connects to nothing; the caller gets back a function that does nothing either.
    connect: () => () => {},
    now: Date.now,
    checkEveryMs: 60_000,
    signal: life.signal,
  });
  return { client, database, storage: createGroupsStorage(database), life };
}
