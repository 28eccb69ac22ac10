import type { GroupsFeatureMode } from '../../core/remoteConfig/values';
import { availabilityOf } from './availability';
import type { Group } from './group';

/** A new value that the server has yet to take. */
interface GroupSave<Value> {
  value: Value;
}

type ByGroup<Value> = Readonly<Record<string, GroupSave<Value>>>;

export interface GroupSaves {
  name: ByGroup<string | null>;
  /** While it is uploaded, the picture's place on this phone. */
  image: ByGroup<string | null>;
  muted: ByGroup<boolean>;
}

/** What the screens know of the groups. */
export interface GroupsState {
  groups: readonly Group[];
  isGroupsEnabled: boolean;
  isGroupsUIAvailable: boolean;
  isGroupCreationEnabled: boolean;
  hasSyncedFromServer: boolean;
  saves: GroupSaves;
}

export function getInitialGroupsState(mode: GroupsFeatureMode): GroupsState {
  const { isGroupsUIAvailable, isGroupCreationEnabled } = availabilityOf[mode];
  return {
    groups: [],
    isGroupsEnabled: mode === 'enabled',
    isGroupsUIAvailable,
    isGroupCreationEnabled,
    hasSyncedFromServer: false,
    saves: { name: {}, image: {}, muted: {} },
  };
}

/** What can be said of groups that are still being opened: only whether there will be any. */
export const getGroupsStateBeforeStart = (mode: GroupsFeatureMode): GroupsState => ({
  ...getInitialGroupsState('disabled'),
  isGroupsUIAvailable: availabilityOf[mode].isGroupsUIAvailable,
});
