/*
 * Supplies the link types that stand out in finding friends, taken from remote config and replaced
 * by a built-in list of four when their number does not fit.
 */
import type { InviteLinkPlatform } from '../core/inviteLinkPlatform';
import { logger } from '../core/logger';
import { remoteJson } from '../core/remoteConfig/remoteValue';
import { InviteLinkPlatformsJsonCodec } from '../core/remoteConfig/schemas';

/**
 * A function, so that callers each get a fresh array.
 */
const getDefaultProminentLinkTypes = (): InviteLinkPlatform[] => [
  'InstagramDirectMessages',
  'SnapchatMessages',
  'Messages',
  'Link',
];

const sentProminentLinkTypes = remoteJson(
  'prominent_find_friends_link_types',
  InviteLinkPlatformsJsonCodec,
  getDefaultProminentLinkTypes,
  { failure: 'Invalid JSON in prominent_find_friends_link_types', emptyIsFailure: true },
);

/** They stand in rows of four. */
export function prominentFindFriendsLinkTypes() {
  const types = sentProminentLinkTypes();
  // Eight entries fill two rows; five would leave a gap, so they are logged and replaced by the
  // default four.
  if (types.length === 4 || types.length === 8) return types;
  logger.error(new Error("Validated prominent_find_friends_link_types doesn't have 4 or 8 elements"));
  return getDefaultProminentLinkTypes();
}
