import type { SqlDatabase } from '../../../native/database/types';

/**
 * The layouts of the file, each as the steps from the one before. Never change one that people have: add the next.
 * All times are the server's, in milliseconds.
 */
const migrations: readonly (readonly string[])[] = [
  [
    // Whose groups these are.
    'CREATE TABLE owner (uid TEXT NOT NULL)',
    // `record` is the server's. Up to `fetched_until` this phone has every change of the chat.
    `CREATE TABLE groups (
      id TEXT PRIMARY KEY,
      record TEXT NOT NULL,
      last_read_at INTEGER NOT NULL DEFAULT 0,
      fetched_until INTEGER NOT NULL DEFAULT 0
    )`,
    `CREATE TABLE messages (
      id TEXT PRIMARY KEY,
      group_id TEXT NOT NULL,
      sender_id TEXT NOT NULL,
      client_token TEXT,
      sent_at INTEGER NOT NULL,
      updated_at INTEGER NOT NULL,
      activity_at INTEGER NOT NULL,
      deleted_at INTEGER,
      is_deletion_inferred INTEGER NOT NULL,
      body_json TEXT NOT NULL,
      reactions_json TEXT NOT NULL
    )`,
    'CREATE INDEX live_messages_by_time ON messages (group_id, sent_at, id) WHERE deleted_at IS NULL',
    'CREATE INDEX live_messages_by_activity ON messages (group_id, activity_at) WHERE deleted_at IS NULL',
  ],
];

/** Brings the file to today's layout and empties it when somebody else has left it behind. */
export async function prepareGroupsDatabase(database: SqlDatabase, uid: string): Promise<void> {
  await database.transaction(async ({ run, all }) => {
    const [version] = await all<{ user_version: number }>('PRAGMA user_version');
    for (const statement of migrations.slice(version?.user_version ?? 0).flat()) await run(statement);
    await run(`PRAGMA user_version = ${migrations.length}`);

    const [owner] = await all<{ uid: string }>('SELECT uid FROM owner');
    if (owner?.uid === uid) return;
    for (const table of ['owner', 'groups', 'messages']) await run(`DELETE FROM ${table}`);
    await run('INSERT INTO owner VALUES (?)', [uid]);
  });
}

interface Opener {
  open: () => Promise<SqlDatabase>;
  /** Deletes the file. */
  discard: () => Promise<void>;
}

/** A damaged file is replaced by an empty one: all that it held comes again from the server. */
export async function openGroupsDatabase({ open, discard }: Opener, uid: string): Promise<SqlDatabase> {
  const openAndPrepare = async () => {
    const database = await open();
    await prepareGroupsDatabase(database, uid);
    return database;
  };
  return openAndPrepare().catch(async () => {
    await discard();
    return openAndPrepare();
  });
}
