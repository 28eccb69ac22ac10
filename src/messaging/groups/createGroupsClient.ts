import { delay } from '../../core/async';
import { ensureDone } from '../../core/ensureDone';
import { keepTrying } from '../../core/keepTrying';
import { logger } from '../../core/logger';
import type { GroupsFeatureMode } from '../../core/remoteConfig/values';
import { ServerRefusal } from '../../core/serverFunction';
import { DatabaseClosed } from '../../native/database/queueStatements';
import type { SqlDatabase } from '../../native/database/types';
import { callUntil } from '../callUntil';
import { unsentTexts } from '../unsentTexts';
import { availabilityOf } from './availability';
import { createChatWindows, type GroupMessagesWindow } from './createChatWindows';
import { readGroup } from './group';
import { byActivity } from './groupReadState';
import type { GroupsServer } from './groupsServer';
import { type GroupsState, getInitialGroupsState } from './groupsState';
import type { ClientCore } from './operations/core';
import { createGroupChanges } from './operations/createGroupChanges';
import { createReactions } from './operations/createReactions';
import { createTexts } from './operations/createTexts';
import { listNewGroups, withUnsentLatest, withUnsentTexts } from './showUnsent';
import { createGroupsStorage } from './storage/createGroupsStorage';
import { messageActivityTimestamp } from './storage/mergeRules';
import { coalesce } from './sync/coalesce';
import { createChatSync } from './sync/createChatSync';
import { type Connect, followSocket } from './sync/followSocket';
import { readOnce } from './sync/readOnce';

interface Surroundings {
  uid: string;
  mode: GroupsFeatureMode;
  database: SqlDatabase;
  server: GroupsServer;
  connect: Connect;
  now: () => number;
  /** A connection can go deaf without a word, so the server is also asked now and then. */
  checkEveryMs: number;
  /** Aborted when the user leaves: from then on nothing goes out and nothing is stored. */
  signal: AbortSignal;
}

/** Of a group that its first text will make on the server. */
export const DRAFT_GROUP_ID_PREFIX = 'draft-';

export type GroupsClient = ReturnType<typeof createGroupsClient>;

/**
 * The groups of one person, until they leave. What it shows is what the server has told, with what the person has
 * just done laid over it until the server tells of that, too.
 */
export function createGroupsClient(surroundings: Surroundings) {
  const { uid, mode, database, connect, now, checkEveryMs, signal } = surroundings;
  const server = callUntil(signal, surroundings.server);
  const { syncs, listensToSocket } = availabilityOf[mode];
  const storage = createGroupsStorage(database);
  let state = getInitialGroupsState(mode);
  const listeners = new Set<() => void>();

  function setState(change: Partial<GroupsState>) {
    state = { ...state, ...change };
    for (const listener of listeners) listener();
  }

  function inBackground(work: Promise<unknown>) {
    work.catch((cause) => {
      if (signal.aborted || cause instanceof DatabaseClosed) return;
      logger.error(new Error('Groups: work in the background failed', { cause }));
    });
  }

  const show = async (groupIds: Iterable<string>) => {
    await Promise.all([showGroups(), ...[...groupIds].map(windows.show)]);
  };
  const sync = createChatSync({
    storage,
    server,
    signal,
    onChanged: (groupIds) => inBackground(show(groupIds)),
  });
  const core: ClientCore = {
    uid,
    server,
    storage,
    sync,
    getState: () => state,
    setState,
    show,
    inBackground,
    now,
    signal,
  };
  const { resume, listUnsent, forgetMade, ...texts } = createTexts(core);
  const { withWish, ...reactions } = createReactions(core);
  const windows = createChatWindows({
    storage,
    hasOlder: sync.hasOlder,
    prepareOverlay(groupId) {
      const unsent = listUnsent(groupId);
      return (messages) => withUnsentTexts(messages.map(withWish), unsent, uid);
    },
  });

  const readGroups = readOnce(readGroup);
  // One reading after another: one that began before a change could else end last, and stay.
  const showGroups = coalesce(async () => {
    const stored = readGroups(await storage.listGroups()).sort(byActivity);
    const groups = [...listNewGroups(unsentTexts.list(uid)), ...stored];
    const isGroupsEnabled = mode === 'enabled' || (mode === 'sync_enabled_no_creation' && groups.length > 0);
    const shown = isGroupsEnabled ? groups : [];
    setState({
      isGroupsEnabled,
      groups: shown.map((group) => withUnsentLatest(group, listUnsent(group.id), uid)),
    });
  });

  async function fetchAll() {
    const hasNews = await sync.fetchAll();
    await forgetMade();
    if (!state.hasSyncedFromServer) setState({ hasSyncedFromServer: true });
    return hasNews;
  }

  /** Asks until there is an answer. */
  const catchUp = (until: AbortSignal) =>
    keepTrying(
      () =>
        fetchAll().catch((error) => {
          logger.warn(`The groups could not be fetched: ${error}`);
          throw error;
        }),
      until,
    );

  function receive(text: string) {
    if (!syncs) return;
    const frame = readFrame(text);
    if (frame?.type === 'groupChatUpdate') inBackground(sync.receive(frame));
    // One that was cut off may have told of anything.
    else if (frame === undefined || frame.type === 'groupUpdates') inBackground(fetchAll());
  }

  /** Asks until there is an answer or nobody looks at the chat any more. */
  async function loadOlder(groupId: string) {
    if (!syncs || groupId.startsWith(DRAFT_GROUP_ID_PREFIX)) return;
    const load = async () => {
      if (!windows.isOpen(groupId)) return;
      try {
        await sync.loadOlder(groupId);
      } catch (error) {
        logger.warn(`Older messages could not be fetched: ${error}`);
        if (!(error instanceof ServerRefusal)) throw error;
      }
    };
    await keepTrying(load, signal);
  }

  let listening: AbortController | undefined;

  function startListening() {
    const controller = new AbortController();
    listening = controller;
    if (syncs) inBackground(catchUp(controller.signal));
    if (!listensToSocket) return;
    const socket = followSocket({
      connect,
      signal: controller.signal,
      onMessage: receive,
      onOpen: () => syncs && inBackground(catchUp(controller.signal)),
    });
    const check = async () => {
      while (syncs && !controller.signal.aborted) {
        await delay(checkEveryMs);
        // It should have told.
        if (await catchUp(controller.signal)) socket.reconnect();
      }
    };
    inBackground(check());
  }

  const stopWatchingTexts = unsentTexts.subscribe(() =>
    inBackground(Promise.all([forgetMade(), showGroups(), windows.showAll()])),
  );
  signal.addEventListener('abort', () => {
    listening?.abort();
    stopWatchingTexts();
  });

  return {
    ...texts,
    ...reactions,
    ...createGroupChanges(core),

    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },

    /** Shows what this phone has, and sends what it still holds. */
    async start() {
      await showGroups();
      if (syncs) resume();
    },

    /** Follows the server while the app is in front and has a network. */
    setReachable(isReachable: boolean) {
      if (signal.aborted || isReachable === (listening !== undefined)) return;
      if (isReachable) startListening();
      else {
        listening?.abort();
        listening = undefined;
      }
    },

    /** Hears of a chat's newest messages, at once and at each change, for as long as somebody looks at them. */
    observeMessages(groupId: string, limit: number, listener: (window: GroupMessagesWindow) => void) {
      const stop = windows.observe(groupId, limit, listener);
      inBackground(windows.show(groupId).then(() => loadOlder(groupId)));
      return stop;
    },

    async paginateGroupMessages(groupId: string, count: number) {
      windows.grow(groupId, count);
      await windows.show(groupId);
      inBackground(loadOlder(groupId));
    },

    /**
     * What is on the screen counts as read, up to the last change that the server has told of. So does a reaction to
     * a message further up: nobody would find it, and the group would stay unread.
     */
    async markAsRead(groupId: string) {
      const shown = windows.getMessages(groupId).filter(({ status }) => status === 'sent');
      const newest = Math.max(0, ...shown.map(({ sentAt }) => sentAt));
      const group = await storage.findGroup(groupId);
      if (!group) return;
      const { latestMessage, lastReadAt } = group;
      const read = latestMessage && latestMessage.sentAt <= newest ? [...shown, latestMessage] : shown;
      const timestamp = Math.max(0, ...read.map(messageActivityTimestamp));
      if (timestamp <= lastReadAt) return;
      await storage.markRead(groupId, timestamp);
      await showGroups();
      const tellServer = () =>
        server.groupChatOp({ type: 'markAsRead', group_id: groupId, timestamp }).catch((error) => {
          if (!(error instanceof ServerRefusal)) throw error;
        });
      await keepTrying(tellServer, signal);
    },

    async deleteMessage(messageId: string, groupId: string) {
      const isDeletedHere = async () => (await storage.findMessage(messageId))?.deletedAt !== null;
      await ensureDone(
        () => server.groupChatOp({ type: 'deleteMessage', group_id: groupId, message_id: messageId }),
        () => sync.fetchUpdates().then(isDeletedHere),
      );
      if (!(await isDeletedHere())) await keepTrying(sync.fetchUpdates, signal);
    },

    reportMessage: (messageId: string, groupId: string) =>
      server.groupChatOp({ type: 'reportMessage', group_id: groupId, message_id: messageId }),
  };
}

function readFrame(text: string): { type?: unknown } | undefined {
  try {
    const frame: unknown = JSON.parse(text);
    return typeof frame === 'object' && frame !== null ? frame : undefined;
  } catch {
    return undefined;
  }
}
