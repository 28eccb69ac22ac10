import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { keepTrying } from '../../core/keepTrying';
import { logger } from '../../core/logger';
import { groupsFeatureMode } from '../../core/remoteConfig/values';
import { runAfterInteractions } from '../../native/afterInteractions';
import { useAuthState } from '../../session/AuthProvider';
import { setGroupsCount, setGroupsFeatureMode } from '../../telemetry/userProperties';
import type { GroupsClient } from './createGroupsClient';
import { isGroupMember } from './groupReadState';
import { type GroupsState, getGroupsStateBeforeStart } from './groupsState';
import type { openGroups } from './openGroups';

interface GroupsContextValue {
  /** Null until the groups are open, and for good where they are switched off. */
  client: GroupsClient | null;
  getState: () => GroupsState;
  subscribe: (listener: () => void) => () => void;
}

const createValue = (state: GroupsState): GroupsContextValue => ({
  client: null,
  getState: () => state,
  subscribe: () => () => {},
});

const withoutGroups = createValue(getGroupsStateBeforeStart('disabled'));
const GroupsContext = createContext(withoutGroups);

interface Props {
  /** Fetches the script that opens the groups. */
  load: () => Promise<typeof openGroups>;
  children: ReactNode;
}

/** The signed-in user's groups. They open once the first screen is there. */
export function GroupsProvider({ load, children }: Props) {
  const { authUserId } = useAuthState();
  const [mode, setMode] = useState(groupsFeatureMode);
  const [client, setClient] = useState<GroupsClient | null>(null);

  useEffect(() => setGroupsFeatureMode(groupsFeatureMode()), []);

  useEffect(() => {
    if (!authUserId || mode === 'disabled') return;
    const life = new AbortController();
    const { signal } = life;
    async function open(uid: string) {
      await new Promise<void>((resolve) => runAfterInteractions(resolve));
      const openGroups = await keepTrying(load, signal);
      const opened = await openGroups?.(uid, mode, signal);
      if (opened && !signal.aborted) setClient(opened);
    }
    open(authUserId).catch((cause) => {
      if (signal.aborted) return;
      logger.error(new Error('Failed to open the groups', { cause }));
      setMode('disabled');
    });
    return () => {
      life.abort();
      setClient(null);
    };
  }, [authUserId, mode, load]);

  const value = useMemo(
    () => (client ? { ...client, client } : createValue(getGroupsStateBeforeStart(mode))),
    [client, mode],
  );
  return (
    <GroupsContext.Provider value={value}>
      <CountReport />
      {children}
    </GroupsContext.Provider>
  );
}

function CountReport() {
  const count = useGroupsSelector(({ groups }) => groups.length);
  useEffect(() => setGroupsCount(count), [count]);
  return null;
}

/** Draws again only when the selected part changes. */
export function useGroupsSelector<Selected>(select: (state: GroupsState) => Selected): Selected {
  const { subscribe, getState } = useContext(GroupsContext);
  const getSelected = () => select(getState());
  return useSyncExternalStore(subscribe, getSelected, getSelected);
}

export const useOptionalGroupsClient = () => useContext(GroupsContext).client;

/** For screens that are only shown once groups are enabled. */
export function useGroupsClient(): GroupsClient {
  const client = useOptionalGroupsClient();
  if (!client) throw new Error('Groups client is unavailable outside GroupsProvider');
  return client;
}

export const useGroups = () => useGroupsSelector(({ groups }) => groups);
export const useIsGroupsEnabled = () => useGroupsSelector(({ isGroupsEnabled }) => isGroupsEnabled);
export const useIsGroupsUIAvailable = () =>
  useGroupsSelector(({ isGroupsUIAvailable }) => isGroupsUIAvailable);
export const useIsGroupCreationEnabled = () =>
  useGroupsSelector(({ isGroupCreationEnabled }) => isGroupCreationEnabled);
/** Whether the groups that this phone already has are listed. */
export const useIsGroupsBootstrapped = () => useOptionalGroupsClient() !== null;

export const useGroupById = (groupId: string | null) =>
  useGroupsSelector(({ groups }) => (groupId ? groups.find(({ id }) => id === groupId) : undefined));

/** Whether the signed-in user can no longer write to the group of a moment or a chat. */
export function useIsRemovedFromGroup(groupId: string | null): boolean {
  const { authUserId } = useAuthState();
  return useGroupsSelector(({ groups, hasSyncedFromServer }) => {
    if (!groupId) return false;
    const group = groups.find(({ id }) => id === groupId);
    // A group that the server has not told of yet may be a new one.
    return group ? !isGroupMember(group, authUserId) : hasSyncedFromServer;
  });
}
