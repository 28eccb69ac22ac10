/*
 * Pairs remote keys that hold structured data with a codec for their JSON and a function that
 * supplies a built-in value. `remoteJson` turns each such set into an exported reader, and some
 * add options, such as a `failure` text of their own.
 */
import type { InviteLinkPlatform } from '../inviteLinkPlatform';
import { getDefaultBirthdayFeatureConfig } from './builtInRecords';
import { none, remoteJson } from './remoteValue';
import {
  BirthdayFeatureConfigJsonCodec,
  DailyReminderConfigJsonCodec,
  FeatureGatesJsonCodec,
  FofConfigJsonCodec,
  getDefaultStreakConfig,
  HistoryAdsTestAdJsonCodec,
  InviteLinkPlatformsJsonCodec,
  QrCodeConfigJsonCodec,
  StreakConfigJsonCodec,
  type ThirdPartySdkUrls,
  ThirdPartySdkUrlsJsonCodec,
} from './schemas';

export const getStreakConfig = remoteJson('streak_config', StreakConfigJsonCodec, getDefaultStreakConfig, {
  failure: 'Unable to fetch streak config',
});

export const dailyReminderConfig = remoteJson('daily_reminder_config', DailyReminderConfigJsonCodec, none);

/**
 * `override` drops this key, so a link can't change these addresses.
 */
export const thirdPartySdkUrls = remoteJson(
  'third_party_sdk_urls',
  ThirdPartySdkUrlsJsonCodec,
  (): ThirdPartySdkUrls => ({}),
);

export const androidFofConfig = remoteJson('android_fof_config', FofConfigJsonCodec, none);

/**
 * Both features are off in the built-in value. The function makes a new object at each call.
 */
export const androidQrCodeConfig = remoteJson('android_qr_code_config', QrCodeConfigJsonCodec, () => ({
  profileEnabled: false,
  scanningEnabled: false,
}));

export const getBirthdayFeatureConfig = remoteJson(
  'birthday_feature_config',
  BirthdayFeatureConfigJsonCodec,
  getDefaultBirthdayFeatureConfig,
  { failure: 'Unable to parse remote config "birthday_feature_config"' },
);

export const androidHistoryAdsTestAd = remoteJson(
  'android_history_ads_test_ad',
  HistoryAdsTestAdJsonCodec,
  none,
);

/**
 * The only value here that sets `emptyIsFailure`. The annotation has the compiler check each name
 * in the list against `InviteLinkPlatform`.
 */
export const inviteLinkTypes = remoteJson(
  'invite_link_types',
  InviteLinkPlatformsJsonCodec,
  (): InviteLinkPlatform[] => [
    'InstagramDirectMessages',
    'SnapchatMessages',
    'Messages',
    'WhatsApp',
    'Messenger',
    'Telegram',
    'Line',
    'KakaoTalk',
    'Link',
  ],
  { failure: 'Invalid JSON in invite_link_types', emptyIsFailure: true },
);

/**
 * Gates are typed `unknown`, so whoever reads one must check its type first.
 */
export const getFeatureGates = remoteJson(
  'feature_gates',
  FeatureGatesJsonCodec,
  (): Record<string, unknown> => ({}),
);
