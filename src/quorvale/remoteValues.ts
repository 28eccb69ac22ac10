/*
 * Binds remote config keys to readers. Two are fixed texts, while the banner's also needs a uid,
 * because its default depends on the user.
 */
import { bannerConfigOff } from '../core/remoteConfig/defaults';
import { remoteText } from '../core/remoteConfig/remoteValue';
import { getValueWithDefaultOverride } from '../core/remoteConfig/service';
import { hasQuorvaleByDefault } from '../core/remoteConfig/values';
import { getString } from '../native/remoteConfigClient';

export const quorvaleStorageBucket = remoteText('quorvale_storage_bucket');

/**
 * Users who have the feature by default get `bannerConfigOff` as the default for this key.
 */
export const androidQuorvaleBannerConfig = (uid: string) =>
  hasQuorvaleByDefault(uid)
    ? getValueWithDefaultOverride('android_quorvale_banner_config', bannerConfigOff).asString()
    : getString('android_quorvale_banner_config');

export const androidQuorvaleRenditionConfig = remoteText('android_quorvale_rendition_config');
