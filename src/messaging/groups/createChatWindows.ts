import { type GroupMessage, readMessage } from './group';
import type { GroupsStorage } from './storage/createGroupsStorage';
import type { StoredMessage } from './storage/mergeRules';
import { readOnce } from './sync/readOnce';

/** The newest messages of a chat, newest first, as far back as somebody has scrolled. */
export interface GroupMessagesWindow {
  messages: readonly GroupMessage[];
  reachedBeginning: boolean;
}

export const emptyWindow: GroupMessagesWindow = { messages: [], reachedBeginning: true };

type Listener = (window: GroupMessagesWindow) => void;

interface OpenWindow {
  limit: number;
  listeners: Set<Listener>;
  read: (messages: readonly StoredMessage[]) => GroupMessage[];
  current: GroupMessagesWindow | undefined;
}

interface Options {
  storage: GroupsStorage;
  hasOlder: (groupId: string) => boolean;
  /**
   * Adds what only this phone knows. Asked for before the messages are read: a text that the server confirms
   * meanwhile is then in both places, and never in none.
   */
  prepareOverlay: (groupId: string) => (messages: readonly GroupMessage[]) => readonly GroupMessage[];
}

/** Tells whoever looks at a chat of its messages, first at once and then at each change. */
export function createChatWindows({ storage, hasOlder, prepareOverlay }: Options) {
  const windows = new Map<string, OpenWindow>();

  async function show(groupId: string) {
    const window = windows.get(groupId);
    if (!window) return;
    const overlay = prepareOverlay(groupId);
    const stored = await storage.listMessages(groupId, window.limit + 1);
    const messages = overlay(window.read(stored.slice(0, window.limit)));
    window.current = {
      messages,
      reachedBeginning: stored.length <= window.limit && !hasOlder(groupId),
    };
    for (const listener of window.listeners) listener(window.current);
  }

  return {
    show,
    showAll: () => Promise.all([...windows.keys()].map(show)),
    isOpen: (groupId: string) => windows.has(groupId),
    getMessages: (groupId: string) => windows.get(groupId)?.current?.messages ?? [],

    observe(groupId: string, limit: number, listener: Listener) {
      const window = windows.get(groupId) ?? {
        limit,
        listeners: new Set(),
        read: readOnce(readMessage),
        current: undefined,
      };
      windows.set(groupId, window);
      window.listeners.add(listener);
      if (window.current) listener(window.current);
      return () => {
        window.listeners.delete(listener);
        if (window.listeners.size === 0) windows.delete(groupId);
      };
    },

    grow(groupId: string, count: number) {
      const window = windows.get(groupId);
      if (window) window.limit += count;
    },
  };
}
