/*
 * Keeps groups and their messages in SQLite and turns wire objects into stored ones and back.
 * Every change to a message row takes one path: changeMessages loads the rows, the functions of
 * mergeRules decide what they become, and what differs is written in the same transaction. Only
 * whole rows are removed outside it. A group's row has to be saved first, since pages and updates
 * for an unknown group are dropped. Beside the server's JSON that row holds two times of its own,
 * the read time and the fetch mark, which only move forward while the row lives.
 */
import type { SqlDatabase, SqlStatements } from '../../../native/database/types';
import type { WireGroup, WireMessage, WireUpdate } from '../contract';
import {
  getMessageId,
  mergeCopy,
  mergeDeletion,
  mergeUpdate,
  messageActivityTimestamp,
  type StoredMessage,
  toStoredMessage,
} from './mergeRules';

interface GroupRow {
  record: string;
  /**
   * Kept apart from the record, which the next saveGroups overwrites as a whole; toGroup takes the
   * later of the two read times.
   */
  last_read_at: number;
}

interface MessageRow {
  id: string;
  group_id: string;
  sender_id: string;
  client_token: string | null;
  sent_at: number;
  updated_at: number;
  deleted_at: number | null;
  is_deletion_inferred: number;
  body_json: string;
  reactions_json: string;
}

/**
 * The latest message may be one that has no row in messages: see findLatestMessage.
 */
export interface StoredGroup {
  record: WireGroup;
  lastReadAt: number;
  latestMessage: StoredMessage | null;
}

/** A message as this phone describes it to the server. */
interface KnownMessage {
  /**
   * The time is `sent_at` under the wire's name. mergePage falls back on it to date a deletion.
   */
  id: string;
  created_at: number;
}

interface Page {
  messages: readonly WireMessage[];
  removedIds: readonly string[];
  /** Null at the beginning of the chat. */
  olderBefore: number | null;
}

export type GroupsStorage = ReturnType<typeof createGroupsStorage>;

/** The groups and chats that the server has told this phone of, and nothing else. */
export function createGroupsStorage(database: SqlDatabase) {
  return {
    async listGroups(): Promise<StoredGroup[]> {
      const rows = await database.all<GroupRow>('SELECT record, last_read_at FROM groups');
      return Promise.all(rows.map((row) => toGroup(database, row)));
    },

    async findGroup(id: string): Promise<StoredGroup | undefined> {
      const [row] = await database.all<GroupRow>('SELECT record, last_read_at FROM groups WHERE id = ?', [
        id,
      ]);
      return row && toGroup(database, row);
    },

    // The upsert touches nothing but the record, so the read time and the fetch mark of a known
    // group survive. Removals run first: an id in both lists ends up as a fresh group without
    // messages.
    saveGroups: (groups: readonly WireGroup[], removedIds: readonly string[] = []) =>
      database.transaction(async ({ run }) => {
        for (const id of removedIds) {
          await run('DELETE FROM groups WHERE id = ?', [id]);
          await run('DELETE FROM messages WHERE group_id = ?', [id]);
        }
        for (const group of groups) {
          await run(
            'INSERT INTO groups (id, record) VALUES (?, ?) ON CONFLICT (id) DO UPDATE SET record = excluded.record',
            [group.id, JSON.stringify(group)],
          );
        }
      }),

    // A late call can't turn the time back: with 50 stored, 40 leaves 50.
    markRead: (groupId: string, time: number) =>
      database.run('UPDATE groups SET last_read_at = MAX(last_read_at, ?) WHERE id = ?', [time, groupId]),

    // Without json() the bound text would end up in the record as the string "true" instead of a
    // boolean.
    setMuted: (groupId: string, muted: boolean) =>
      database.run("UPDATE groups SET record = json_set(record, '$.muted', json(?)) WHERE id = ?", [
        String(muted),
        groupId,
      ]),

    listMarks: () =>
      database.all<{ group_id: string; last_fetched_at: number }>(
        'SELECT id AS group_id, fetched_until AS last_fetched_at FROM groups',
      ),

    /** Only when every change up to these times is here. */
    moveMarks: (marks: ReadonlyMap<string, number>) =>
      database.transaction(async ({ run }) => {
        for (const [id, time] of marks) await moveMark(run, id, time);
      }),

    /** The groups that look different now, and reactions to messages that aren't here. */
    async applyUpdates(updates: readonly WireUpdate[]) {
      // An update for an unknown group lands in neither result; only one that mergeUpdate can't
      // place is handed back here.
      const unplaced: WireUpdate[] = [];
      const changed = await database.transaction(async (statements) => {
        const groups = await statements.all<{ id: string }>('SELECT id FROM groups');
        const groupIds = new Set(groups.map(({ id }) => id));
        return changeMessages(statements, updates.map(getMessageId), (messages) => {
          for (const update of updates) {
            // Late news of a group that the user has left.
            if (!groupIds.has(update.group_id)) continue;
            // Updates of one batch build on each other: the second for a message finds what the
            // first has put into the map.
            const id = getMessageId(update);
            const merged = mergeUpdate(messages.get(id), update);
            if (merged) messages.set(id, merged);
            else unplaced.push(update);
          }
        });
      });
      return { changedGroupIds: new Set(changed.map(({ groupId }) => groupId)), unplaced };
    },

    /** `known` is what the server was told that this phone has. */
    applyPage: (groupId: string, { messages, removedIds }: Page, known: readonly KnownMessage[] = []) =>
      database.transaction((statements) => mergePage(statements, groupId, messages, removedIds, known)),

    /** The newest page after so many changes that they were not told one by one. */
    applyNewestPage: (groupId: string, page: Page, known: readonly KnownMessage[]) =>
      database.transaction(async (statements) => {
        const { messages, removedIds, olderBefore } = page;
        // Nobody has told how older messages have changed, nor what lies between; before the first there is nothing.
        const oldest =
          olderBefore ?? Math.min(Number.MAX_SAFE_INTEGER, ...messages.map(({ created_at }) => created_at));
        // Without older pages the earliest message of this page is the limit: with messages of 30
        // and 20, all before 20 goes and 20 itself stays. An empty page without older ones leaves
        // the largest number as the limit, which clears the chat.
        await statements.run('DELETE FROM messages WHERE group_id = ? AND sent_at < ?', [groupId, oldest]);
        await mergePage(statements, groupId, messages, removedIds, known);
        // An empty page gives 0, which can't lower the mark.
        const newest = Math.max(0, ...messages.map((message) => message.updated_at ?? message.created_at));
        await moveMark(statements.run, groupId, newest);
      }),

    /** Newest first. */
    async listMessages(groupId: string, limit: number): Promise<StoredMessage[]> {
      // Deleted messages keep their rows, so each list has to leave them out. The id settles the
      // order of messages sent at the same time.
      const rows = await database.all<MessageRow>(
        `SELECT * FROM messages WHERE group_id = ? AND deleted_at IS NULL ORDER BY sent_at DESC, id DESC LIMIT ?`,
        [groupId, limit],
      );
      return rows.map(toMessage);
    },

    // The limit in time is inclusive: a message sent exactly at `before` is in the list. Without
    // it the list begins at the newest.
    listKnown: (groupId: string, before: number | undefined, limit: number) =>
      database.all<KnownMessage>(
        `SELECT id, sent_at AS created_at FROM messages WHERE group_id = ? AND deleted_at IS NULL AND sent_at <= ?
         ORDER BY sent_at DESC, id DESC LIMIT ?`,
        [groupId, before ?? Number.MAX_SAFE_INTEGER, limit],
      ),

    // Finds deleted messages too, with their deletion time set.
    async findMessage(id: string): Promise<StoredMessage | undefined> {
      const [row] = await database.all<MessageRow>('SELECT * FROM messages WHERE id = ?', [id]);
      return row && toMessage(row);
    },

    // A deleted message counts as well, because its row still shows that the text has arrived. The
    // token has to match exactly here, unlike in findGroupOfText.
    async hasMessageOf(groupId: string, clientToken: string): Promise<boolean> {
      const found = await database.all(
        'SELECT 1 FROM messages WHERE group_id = ? AND client_token = ? LIMIT 1',
        [groupId, clientToken],
      );
      return found.length > 0;
    },

    /** The group that a first text has made, under its own token or a longer one. */
    async findGroupOfText({ clientToken, text }: { clientToken: string; text: string }) {
      // A position of 1 means that the stored token begins with the given one: "d1" finds "d1" and
      // also "d1+", as makeGroup derives it. The text has to be equal too.
      const [group] = await database.all<{ record: string }>(
        `SELECT record FROM groups WHERE id IN (
           SELECT group_id FROM messages
           WHERE instr(client_token, ?) = 1 AND json_extract(body_json, '$.content') = ?
         )`,
        [clientToken, text],
      );
      return group && (JSON.parse(group.record) as WireGroup);
    },
  };
}

const moveMark = (run: SqlStatements['run'], groupId: string, time: number) =>
  run('UPDATE groups SET fetched_until = MAX(fetched_until, ?) WHERE id = ?', [time, groupId]);

async function toGroup(statements: SqlStatements, row: GroupRow): Promise<StoredGroup> {
  const record: WireGroup = JSON.parse(row.record);
  // With 70 from this phone and 90 in the record, the group counts as read until 90.
  const lastReadAt = Math.max(row.last_read_at, record.last_read_at ?? 0);
  return { record, lastReadAt, latestMessage: await findLatestMessage(statements, record) };
}

/** The server names a group's latest message before its chat arrives; from then on the chat knows better. */
async function findLatestMessage({ all }: SqlStatements, { id, latest_message }: WireGroup) {
  // `activity_at` is written from messageActivityTimestamp, so this order and the comparison below
  // use the same measure.
  const [row] = await all<MessageRow>(
    'SELECT * FROM messages WHERE group_id = ? AND deleted_at IS NULL ORDER BY activity_at DESC LIMIT 1',
    [id],
  );
  const stored = row ? toMessage(row) : null;
  if (!latest_message) return stored;
  const named = toStoredMessage(id, latest_message);
  if (stored && messageActivityTimestamp(stored) >= messageActivityTimestamp(named)) return stored;
  // Deleted rows count here on purpose: a named message that is already deleted on this phone must
  // not come back as the latest. With 50 stored and 60 named, the named one wins only if it has no
  // row at all.
  const isStored = await all('SELECT 1 FROM messages WHERE id = ?', [named.id]);
  return isStored.length > 0 ? stored : named;
}

async function mergePage(
  statements: SqlStatements,
  groupId: string,
  messages: readonly WireMessage[],
  removedIds: readonly string[],
  known: readonly KnownMessage[],
) {
  const isThere = await statements.all('SELECT 1 FROM groups WHERE id = ?', [groupId]);
  // The user has left it while the page was on its way.
  if (isThere.length === 0) return [];
  const ids = [...messages.map(({ id }) => id), ...removedIds];
  return changeMessages(statements, ids, (stored) => {
    for (const message of messages) {
      stored.set(message.id, mergeCopy(stored.get(message.id), toStoredMessage(groupId, message), 'page'));
    }
    for (const id of removedIds) {
      const message = stored.get(id);
      // A removed id comes without a time. The last change known here stands in for it, then the
      // sending time from `known`, then 0.
      const deletedAt = message?.updatedAt ?? known.find((one) => one.id === id)?.created_at ?? 0;
      stored.set(id, mergeDeletion(message, { id, groupId, deletedAt, isInferred: true }));
    }
  });
}

/** Reads all at once, lets plain functions decide, and writes all that became different at once. */
async function changeMessages(
  { all, run }: SqlStatements,
  ids: readonly string[],
  change: (messages: Map<string, StoredMessage>) => void,
): Promise<StoredMessage[]> {
  // The ids travel as one JSON parameter, so the statement stays the same for any number of them,
  // and duplicates do no harm.
  const rows = await all<MessageRow>('SELECT * FROM messages WHERE id IN (SELECT value FROM json_each(?))', [
    JSON.stringify(ids),
  ]);
  const before = new Map(rows.map((row) => [row.id, toMessage(row)]));
  const after = new Map(before);
  change(after);
  // Compares by identity. `change` has to put a new object into the map for whatever differs; one
  // altered in place is the same object in both maps and would not be written.
  const changed = [...after.values()].filter((message) => message !== before.get(message.id));
  if (changed.length > 0) {
    // One group of placeholders for each row: three messages make 33 parameters. Without the check
    // above, an empty list would give invalid SQL.
    const rows = changed.map(() => `(${COLUMNS.map(() => '?').join()})`).join();
    await run(`REPLACE INTO messages (${COLUMNS.join()}) VALUES ${rows}`, changed.flatMap(toColumns));
  }
  return changed;
}

/**
 * Values are bound by position, so toColumns has to list them in this very order.
 */
const COLUMNS = [
  'id',
  'group_id',
  'sender_id',
  'client_token',
  'sent_at',
  'updated_at',
  'activity_at',
  'deleted_at',
  'is_deletion_inferred',
  'body_json',
  'reactions_json',
];

/**
 * `activity_at` is derived anew at each write and exists only for sorting in SQL; toMessage
 * doesn't read it back.
 */
const toColumns = (message: StoredMessage) => [
  message.id,
  message.groupId,
  message.senderId,
  message.clientToken,
  message.sentAt,
  message.updatedAt,
  messageActivityTimestamp(message),
  message.deletedAt,
  message.isDeletionInferred ? 1 : 0,
  message.bodyJson,
  JSON.stringify(message.reactions),
];

/**
 * Each call builds new objects, so two reads of the same row are never identical; changeMessages
 * therefore compares only within one read.
 */
const toMessage = (row: MessageRow): StoredMessage => ({
  id: row.id,
  groupId: row.group_id,
  senderId: row.sender_id,
  clientToken: row.client_token,
  sentAt: row.sent_at,
  updatedAt: row.updated_at,
  deletedAt: row.deleted_at,
  isDeletionInferred: row.is_deletion_inferred === 1,
  bodyJson: row.body_json,
  reactions: JSON.parse(row.reactions_json),
});
