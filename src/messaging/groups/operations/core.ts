import type { GroupsServer } from '../groupsServer';
import type { GroupsState } from '../groupsState';
import type { GroupsStorage } from '../storage/createGroupsStorage';
import type { ChatSync } from '../sync/createChatSync';

/** What the parts of the groups' client share. */
export interface ClientCore {
  uid: string;
  server: GroupsServer;
  storage: GroupsStorage;
  sync: ChatSync;
  getState: () => GroupsState;
  setState: (change: Partial<GroupsState>) => void;
  /** Draws the groups again, and these chats. */
  show: (groupIds: Iterable<string>) => Promise<void>;
  /** Lets work go on that nobody waits for. */
  inBackground: (work: Promise<unknown>) => void;
  /** By this phone's clock, which may be wrong: only for what nobody else sees. */
  now: () => number;
  signal: AbortSignal;
}
