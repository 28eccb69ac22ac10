import type { GroupsFeatureMode } from '../../core/remoteConfig/values';

interface Availability {
  listensToSocket: boolean;
  syncs: boolean;
  isGroupsUIAvailable: boolean;
  isGroupCreationEnabled: boolean;
}

const nothing: Availability = {
  listensToSocket: false,
  syncs: false,
  isGroupsUIAvailable: false,
  isGroupCreationEnabled: false,
};

/** How far groups are switched on: the server can be tried out before anybody sees them. */
export const availabilityOf: Record<GroupsFeatureMode, Availability> = {
  disabled: nothing,
  websocket_only: { ...nothing, listensToSocket: true },
  sync_only: { ...nothing, listensToSocket: true, syncs: true },
  sync_enabled_no_creation: { ...nothing, listensToSocket: true, syncs: true, isGroupsUIAvailable: true },
  enabled: { listensToSocket: true, syncs: true, isGroupsUIAvailable: true, isGroupCreationEnabled: true },
};
