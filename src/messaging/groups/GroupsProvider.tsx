// Stand-in: groups are switched off.
import type { GroupReadState } from './groupReadState';

const noGroups: readonly GroupReadState[] = [];

export const useGroups = () => noGroups;
export const useIsGroupsEnabled = () => false;
export const useIsGroupCreationEnabled = () => false;
export const useIsGroupsUIAvailable = () => false;
export const useIsGroupsBootstrapped = () => false;
export const useGroupById = (_: string | null): GroupReadState | undefined => undefined;
export const useIsRemovedFromGroup = (_groupId: string | null) => false;

interface GroupsClient {
  isGroupsEnabled(): boolean;
  group(groupId: string): GroupReadState | undefined;
}
export const useOptionalGroupsClient = (): GroupsClient | null => null;
