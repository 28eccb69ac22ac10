/*
 * Binds two remote flags and one remote text to their configuration keys, for media code.
 */
import { remoteFlag, remoteText } from '../core/remoteConfig/remoteValue';

export const androidCdnEnabled = remoteFlag('android_cdn_in_app_enabled');
export const androidVideoCdnEnabled = remoteFlag('android_video_cdn_enabled');
export const androidCdnBaseUrl = remoteText('android_cdn_base_url');
