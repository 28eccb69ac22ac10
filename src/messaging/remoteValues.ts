/*
 * Ties remote config keys to constants for messaging, each set up once when the module loads.
 */
import { remoteFlag, remoteTextOrNull } from '../core/remoteConfig/remoteValue';

export const androidGroupMembershipRecaptchaEnabled = remoteFlag(
  'android_group_membership_recaptcha_enabled',
);
export const groupsWebSocketUrl = remoteTextOrNull('groups_websocket_url');

/**
 * Read as text, not as a flag, despite the key's wording.
 */
export const groupsForceFullRefetchOnColdStartToken = remoteTextOrNull(
  'groups_force_full_refetch_on_cold_start',
);
