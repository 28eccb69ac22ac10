import { setImmediate as nextTurn } from 'node:timers/promises';
import initSqlJs from 'sql.js';
import type { WireMessage } from '../../src/messaging/groups/contract';
import type { GroupsServer } from '../../src/messaging/groups/groupsServer';
import { createGroupsStorage } from '../../src/messaging/groups/storage/createGroupsStorage';
import { prepareGroupsDatabase } from '../../src/messaging/groups/storage/openGroupsDatabase';
import { createChatSync } from '../../src/messaging/groups/sync/createChatSync';
import { queueStatements } from '../../src/native/database/queueStatements';
import { sqlJsConnection } from '../../src/native/database/sqlJsConnection';

const GROUP = 'group';
const PAGES = 250;
const PAGE_SIZE = 40;
const RUNS = 5;

/**
 * Depends on the index alone, so each run stores the same content. Indexes 0, 4, 8 and so on carry
 * a reaction, and seven senders take turns.
 */
const createMessage = (index: number): WireMessage => ({
  id: `message-${index}`,
  user_id: `user-${index % 7}`,
  client_token: `token-${index}`,
  created_at: index + 1,
  updated_at: index + 1,
  content: { type: 'text', content: `Shall we meet at the lake at ${index}?`, intensity: null },
  reactions: index % 4 ? [] : [{ user_id: 'user-1', emoji: '❤️', created_at: index + 1 }],
});

/**
 * Built once, outside the timed part. Numbers run on across pages: the fourth message of the third
 * page is 2 × 40 + 3 = 83.
 */
const pages = Array.from({ length: PAGES }, (_, page) =>
  Array.from({ length: PAGE_SIZE }, (_, index) => createMessage(page * PAGE_SIZE + index)),
);

/**
 * Gives a fresh database with the group already saved, so no run finds messages of an earlier one.
 * Callers start their clock only after this.
 */
async function openPhone() {
  const { Database } = await initSqlJs();
  const database = queueStatements(sqlJsConnection(new Database()));
  await prepareGroupsDatabase(database, 'user');
  const storage = createGroupsStorage(database);
  await storage.saveGroups([{ id: GROUP, last_updated_at: 1, users: [] }]);
  return storage;
}

async function timePages(store: (page: readonly WireMessage[]) => Promise<unknown> | unknown) {
  const start = performance.now();
  for (const page of pages) await store(page);
  return performance.now() - start;
}

async function storePages() {
  const storage = await openPhone();
  return timePages((messages) => storage.applyPage(GROUP, { messages, removedIds: [], olderBefore: null }));
}

/** The least that any storage has to do: the same columns and indexes, and a prepared statement for each row. */
async function storePlainly() {
  const { Database } = await initSqlJs();
  const database = new Database();
  database.run(`CREATE TABLE messages (id TEXT PRIMARY KEY, group_id TEXT, sender_id TEXT, client_token TEXT,
    sent_at INTEGER, updated_at INTEGER, activity_at INTEGER, deleted_at INTEGER, body TEXT, reactions TEXT)`);
  database.run('CREATE INDEX by_time ON messages (group_id, sent_at, id)');
  database.run('CREATE INDEX by_activity ON messages (group_id, activity_at)');
  // The ten placeholders follow the order of the columns. Below, four values come first, then the
  // four times, then the body and the reactions.
  const insert = database.prepare('INSERT OR REPLACE INTO messages VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)');
  return timePages((messages) => {
    // One transaction for each page, so 250 in a run.
    database.run('BEGIN');
    for (const { id, user_id, client_token = null, created_at, content, reactions } of messages) {
      const times = [created_at, created_at, created_at, null];
      insert.run([
        id,
        GROUP,
        user_id,
        client_token,
        ...times,
        JSON.stringify(content),
        JSON.stringify(reactions),
      ]);
    }
    database.run('COMMIT');
  });
}

/** A start while somebody looks at the chat: the time for each message, and the longest that the screen waits. */
async function catchUp(count: number) {
  const storage = await openPhone();
  // Prepared before the clock starts, so creating the messages is not counted.
  const updates = Array.from({ length: count }, (_, index) => ({
    group_id: GROUP,
    update: { type: 'messageSent' as const, message: createMessage(index) },
  }));
  const sync = createChatSync({
    storage,
    server: { getGroupChatsUpdates: async () => ({ updates }) } as unknown as GroupsServer,
    // What the chat reads to draw itself.
    onChanged: () => void storage.listMessages(GROUP, 21),
    signal: new AbortController().signal,
  });

  let longest = 0;
  let isOver = false;
  // Measures the gaps between turns of the event loop. While statements run without a pause no
  // turn comes, and the gap grows by as much.
  const watch = async () => {
    for (let last = performance.now(); !isOver; ) {
      await nextTurn();
      longest = Math.max(longest, performance.now() - last);
      last = performance.now();
    }
  };
  const watching = watch();
  const start = performance.now();
  await sync.fetchUpdates();
  const time = performance.now() - start;
  isOver = true;
  // The watcher notices the end only after its next turn; waiting for it lets the last gap count
  // before longest is read.
  await watching;
  return { each: time / count, longest };
}

/**
 * Sorts a copy and takes the middle: index 2 of five runs. An empty list would give undefined
 * despite the type.
 */
const median = (values: readonly number[]) => values.toSorted((a, b) => a - b)[values.length >> 1] as number;

/** Takes turns, so that whatever else the computer does slows all alike. */
export async function measureGroups() {
  const runs = [];
  for (let run = 0; run < RUNS; run++) {
    // The properties are awaited one after the other, so no measure runs during another and
    // lengthens its times.
    runs.push({
      pages: await storePages(),
      plain: await storePlainly(),
      few: await catchUp(1000),
      many: await catchUp(5000),
    });
  }
  return {
    pages: median(runs.map(({ pages }) => pages)),
    plain: median(runs.map(({ plain }) => plain)),
    eachOfFew: median(runs.map(({ few }) => few.each)),
    eachOfMany: median(runs.map(({ many }) => many.each)),
    // Whatever else the computer does only adds to these.
    longestWithFew: Math.min(...runs.map(({ few }) => few.longest)),
    longestWithMany: Math.min(...runs.map(({ many }) => many.longest)),
  };
}
