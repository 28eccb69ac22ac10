/*
 * Defines the remotely configured limit on group size, read by calling it.
 */
import { remoteNumber } from '../core/remoteConfig/remoteValue';

export const groupsUserLimit = remoteNumber('groups_user_limit');
