/*
 * Binds remote configuration keys to readers; the two numbers are called whenever their value is
 * needed.
 */
import { remoteFlag, remoteNumber } from '../core/remoteConfig/remoteValue';

export const androidUserSchemaLogEnabled = remoteFlag('android_user_schema_log_enabled');
export const androidFriendsCacheThresholdMs = remoteNumber('android_friends_cache_threshold_ms');
export const androidFetchUsersBatchSize = remoteNumber('android_fetch_users_batch_size');
