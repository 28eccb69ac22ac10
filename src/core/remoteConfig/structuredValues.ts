import type { z } from 'zod';
import { getString } from '../../native/remoteConfigClient';
import type { InviteLinkPlatform } from '../inviteLinkPlatform';
import { logger } from '../logger';
import {
  getDefaultAppsflyerSharingFilterPartners,
  getDefaultBirthdayFeatureConfig,
  getDefaultNotificationPreferences,
  getDefaultQuickReactionParams,
} from './builtInRecords';
import {
  AndroidCameraConfigJsonCodec,
  AndroidCameraVideoRecordingConfigJsonCodec,
  BirthdayFeatureConfigJsonCodec,
  DailyReminderConfigJsonCodec,
  FeatureDiscoveryPopupConfigJsonCodec,
  FeatureGatesJsonCodec,
  FofConfigJsonCodec,
  getDefaultAndroidCameraConfig,
  getDefaultAndroidCameraVideoRecordingConfig,
  getDefaultStreakConfig,
  HistoryAdsTestAdJsonCodec,
  InviteLinkPlatformsJsonCodec,
  JournalHolidaysJsonCodec,
  NotificationSettingsOfferedJsonCodec,
  QrCodeConfigJsonCodec,
  QuickReactionParamsJsonCodec,
  ReportProblemSuggestionsJsonCodec,
  RewindEventJsonCodec,
  RewindScheduleJsonCodec,
  SharingFilterPartnersJsonCodec,
  SignupSurveyJsonCodec,
  StreakConfigJsonCodec,
  type ThirdPartySdkUrls,
  ThirdPartySdkUrlsJsonCodec,
} from './schemas';

interface Reading {
  /** What the log says about a bad value. */
  failure?: string;
  /** An empty value is unset and goes unlogged, unless the key always has a default. */
  emptyIsFailure?: boolean;
}

/** A getter that reads the key anew at each call, and gives the fallback for a null or bad value. */
const jsonValue =
  <Value, Fallback>(
    key: string,
    codec: z.ZodType<Value, string>,
    getFallback: () => Fallback,
    { failure = `Unable to parse ${key}`, emptyIsFailure = false }: Reading = {},
  ) =>
  (): NonNullable<Value> | Fallback => {
    const text = getString(key);
    if (text === '' && !emptyIsFailure) return getFallback();
    const result = codec.safeParse(text);
    if (result.success) return result.data ?? getFallback();
    logger.error(new Error(failure, { cause: result.error }));
    return getFallback();
  };

const none = () => null;

export const getStreakConfig = jsonValue('streak_config', StreakConfigJsonCodec, getDefaultStreakConfig, {
  failure: 'Unable to fetch streak config',
});

export const quickReactionParams = jsonValue(
  'quick_reaction_params',
  QuickReactionParamsJsonCodec,
  getDefaultQuickReactionParams,
  { failure: 'Invalid JSON in quick_reaction_params' },
);

export const getAndroidCameraConfig = jsonValue(
  'android_camera_config',
  AndroidCameraConfigJsonCodec,
  getDefaultAndroidCameraConfig,
  { emptyIsFailure: true },
);

export const getAndroidCameraVideoRecordingConfig = jsonValue(
  'android_camera_video_recording',
  AndroidCameraVideoRecordingConfigJsonCodec,
  getDefaultAndroidCameraVideoRecordingConfig,
  { emptyIsFailure: true },
);

export const dailyReminderConfig = jsonValue('daily_reminder_config', DailyReminderConfigJsonCodec, none);

export const androidNotificationPreferences = jsonValue(
  'android_notification_preferences',
  NotificationSettingsOfferedJsonCodec,
  getDefaultNotificationPreferences,
  { emptyIsFailure: true },
);

export const thirdPartySdkUrls = jsonValue(
  'third_party_sdk_urls',
  ThirdPartySdkUrlsJsonCodec,
  (): ThirdPartySdkUrls => ({}),
);

export const androidFofConfig = jsonValue('android_fof_config', FofConfigJsonCodec, none);

export const androidQrCodeConfig = jsonValue('android_qr_code_config', QrCodeConfigJsonCodec, () => ({
  profileEnabled: false,
  scanningEnabled: false,
}));

export const reportProblemSuggestions = jsonValue(
  'android_report_problem_suggestions',
  ReportProblemSuggestionsJsonCodec,
  () => [],
);

export const androidWidgetRewindEvent = jsonValue('widget_rewind_event', RewindEventJsonCodec, none);

export const androidWidgetRewindMonthlySchedule = jsonValue(
  'widget_rewind_monthly_schedule',
  RewindScheduleJsonCodec,
  none,
);

export const getFeatureDiscoveryPopupConfig = jsonValue(
  'feature_discovery_popup_config',
  FeatureDiscoveryPopupConfigJsonCodec,
  none,
);

const signupSurvey = jsonValue('signup_survey', SignupSurveyJsonCodec, () => []);

export function getSignupSurvey() {
  const questions = signupSurvey();
  return questions.length > 0 ? questions : null;
}

export const getBirthdayFeatureConfig = jsonValue(
  'birthday_feature_config',
  BirthdayFeatureConfigJsonCodec,
  getDefaultBirthdayFeatureConfig,
  { failure: 'Unable to parse remote config "birthday_feature_config"' },
);

export const androidHistoryAdsTestAd = jsonValue(
  'android_history_ads_test_ad',
  HistoryAdsTestAdJsonCodec,
  none,
);

export const appsflyerSharingFilterPartners = jsonValue(
  'appsflyer_sharing_filter_partners',
  SharingFilterPartnersJsonCodec,
  getDefaultAppsflyerSharingFilterPartners,
  { failure: 'Invalid appsflyer_sharing_filter_partners', emptyIsFailure: true },
);

export const inviteLinkTypes = jsonValue(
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

const getDefaultProminentLinkTypes = (): InviteLinkPlatform[] => [
  'InstagramDirectMessages',
  'SnapchatMessages',
  'Messages',
  'Link',
];

const sentProminentLinkTypes = jsonValue(
  'prominent_find_friends_link_types',
  InviteLinkPlatformsJsonCodec,
  getDefaultProminentLinkTypes,
  { failure: 'Invalid JSON in prominent_find_friends_link_types', emptyIsFailure: true },
);

/** They stand in rows of four. */
export function prominentFindFriendsLinkTypes() {
  const types = sentProminentLinkTypes();
  if (types.length === 4 || types.length === 8) return types;
  logger.error(new Error("Validated prominent_find_friends_link_types doesn't have 4 or 8 elements"));
  return getDefaultProminentLinkTypes();
}

export const getHolidays = jsonValue('journal_holidays', JournalHolidaysJsonCodec, () => [], {
  emptyIsFailure: true,
});

export const getFeatureGates = jsonValue(
  'feature_gates',
  FeatureGatesJsonCodec,
  (): Record<string, unknown> => ({}),
);
