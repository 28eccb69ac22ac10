import { delay } from '../../../core/async';
import { readRecord } from '../../../core/records';
import { createQueues } from '../../../native/createQueue';
import { WireNewsSchema, type WireUpdate } from '../contract';
import type { GroupsServer } from '../groupsServer';
import type { GroupsStorage } from '../storage/createGroupsStorage';
import { getUpdateTime } from '../storage/mergeRules';
import { coalesce } from './coalesce';

const PAGE_SIZE = 40;

/** As many as are read and stored before the screen gets its turn. */
const PORTION = 100;

interface Options {
  storage: GroupsStorage;
  server: GroupsServer;
  /** Chats that look different now. */
  onChanged: (groupIds: Iterable<string>) => void;
  /** Aborted when the user leaves: what comes later is not stored. */
  signal: AbortSignal;
}

export type ChatSync = ReturnType<typeof createChatSync>;

/**
 * Brings what the server says into the storage. Each group has a mark up to which the phone has every change. Only
 * complete answers move it: a frame tells nothing of those before it that got lost.
 */
export function createChatSync({ storage, server, onChanged, signal }: Options) {
  /** Where the next older page of each chat begins: null at its beginning, unset before the first page. */
  const olderBefore = new Map<string, number | null>();
  const enqueuePage = createQueues();
  /** Reactions that came while a page was on its way, to messages that may be on it. */
  const earlyReactions = new Map<string, WireUpdate[]>();

  async function apply(updates: readonly WireUpdate[]) {
    const { changedGroupIds, unplaced } = await storage.applyUpdates(updates);
    for (const update of unplaced) earlyReactions.get(update.group_id)?.push(update);
    return changedGroupIds;
  }

  async function applyInPortions(updates: readonly unknown[]) {
    const changed = new Set<string>();
    const marks = new Map<string, number>();
    for (let start = 0; start < updates.length; start += PORTION) {
      if (start > 0) await delay(0);
      if (signal.aborted) return changed;
      const portion = updates.slice(start, start + PORTION).flatMap(readUpdate);
      for (const groupId of await apply(portion)) changed.add(groupId);
      for (const update of portion) {
        marks.set(update.group_id, Math.max(marks.get(update.group_id) ?? 0, getUpdateTime(update)));
      }
    }
    // Last: an end of the app in between fetches all of them again.
    await storage.moveMarks(marks);
    return changed;
  }

  /** One at a time for each chat, so that an old answer never comes after a newer one. */
  const loadPage = (groupId: string, which: 'newest' | 'older') =>
    enqueuePage(groupId, async () => {
      const before = which === 'older' ? olderBefore.get(groupId) : undefined;
      if (before === null || signal.aborted) return;
      const early: WireUpdate[] = [];
      earlyReactions.set(groupId, early);
      try {
        const known = await storage.listKnown(groupId, before, PAGE_SIZE);
        const answer = await server.getGroupMessages({
          group_id: groupId,
          before_timestamp: before,
          limit: PAGE_SIZE,
          client_cache_options: { current_messages: known },
        });
        if (signal.aborted) return;
        const page = {
          messages: answer.messages ?? [],
          removedIds: answer.removed_message_ids ?? [],
          olderBefore: answer.before_timestamp ?? null,
        };
        if (which === 'newest') await storage.applyNewestPage(groupId, page, known);
        else await storage.applyPage(groupId, page, known);
        olderBefore.set(groupId, page.olderBefore);
        await storage.applyUpdates(early);
      } finally {
        earlyReactions.delete(groupId);
      }
      onChanged([groupId]);
    });

  /** Gives whether there was anything new. */
  const fetchUpdates = coalesce(async (): Promise<boolean> => {
    const groups = await storage.listMarks();
    if (groups.length === 0) return false;
    const { updates, refetches } = await server.getGroupChatsUpdates({ groups });
    if (signal.aborted) return false;
    const changed = await applyInPortions(updates ?? []);
    if (changed.size > 0) onChanged(changed);
    const outcomes = await Promise.allSettled(
      (refetches ?? []).map(({ group_id }) => loadPage(group_id, 'newest')),
    );
    const failed = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failed) throw failed.reason;
    return changed.size > 0;
  });

  const fetchGroups = coalesce(async () => {
    const known = await storage.listMarks();
    const { groups, removed_group_ids } = await server.getGroupsState({
      current_group_ids: known.map(({ group_id }) => group_id),
      // All of them: whether one was muted or read elsewhere shows in no time of its own.
      last_fetched_at: 0,
    });
    if (signal.aborted) return;
    await storage.saveGroups(groups ?? [], removed_group_ids ?? []);
    for (const id of removed_group_ids ?? []) olderBefore.delete(id);
    onChanged(removed_group_ids ?? []);
  });

  const waitingFrames: WireUpdate[] = [];
  const applyFrames = coalesce(async () => {
    while (waitingFrames.length > 0 && !signal.aborted) {
      onChanged(await apply(waitingFrames.splice(0, PORTION)));
    }
  });

  return {
    fetchUpdates,

    async fetchAll() {
      await fetchGroups();
      return fetchUpdates();
    },

    /** A change that the socket tells of. */
    receive(update: unknown) {
      waitingFrames.push(...readUpdate(update));
      return applyFrames();
    },

    loadOlder: (groupId: string) => loadPage(groupId, 'older'),
    /** Also when the server has yet to say so: who scrolls faster than it answers is not at the beginning. */
    hasOlder: (groupId: string) => olderBefore.get(groupId) !== null,
  };
}

function readUpdate(update: unknown): WireUpdate[] {
  const readable = readRecord(WireNewsSchema, update, 'a change in a group chat');
  return readable ? [readable] : [];
}
