// Stand-in: groups are switched off.
import type { GroupReadState } from './groupReadState';

/**
 * One array for all calls, so its identity stays the same from render to render.
 */
const noGroups: readonly GroupReadState[] = [];

export const useGroups = () => noGroups;
export const useIsGroupsEnabled = () => false;
export const useIsGroupCreationEnabled = () => false;
