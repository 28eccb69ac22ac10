/*
 * Ties two remote settings to their keys, a text and a flag.
 */
import { remoteFlag, remoteText } from '../core/remoteConfig/remoteValue';

export const androidAuthConfig = remoteText('android_auth_config');
export const androidQuorvaleNotificationsV2Enabled = remoteFlag('android_quorvale_notifications_v2_enabled');
