/*
 * Declares the account area's settings that can be changed remotely: switches, texts and two JSON
 * records with their schemas. Each one is exported as a reader that is called where the value is
 * needed, as the data export sheet does. The JSON schemas are checked before a record is used, and
 * both records name a default.
 */
import camelcaseKeys from 'camelcase-keys';
import { z } from 'zod';
import { buildConfig } from '../core/buildConfig';
import { jsonCodec } from '../core/jsonCodec';
import { LocalizedStringSchema } from '../core/localizedString';
import { getDefaultNotificationPreferences } from '../core/remoteConfig/builtInRecords';
import { remoteFlag, remoteJson, remoteText } from '../core/remoteConfig/remoteValue';

export const betaFeaturesEnabled = remoteFlag('beta_features_enabled');
export const androidSendDebugInfo = remoteFlag('android_send_debug_info');
export const androidPrivacyChoicesSettingEnabled = remoteFlag('android_privacy_choices_setting_enabled');
export const androidPrivacyChoicesOptOutTitle = remoteText('android_privacy_choices_opt_out_title');
export const androidPrivacyChoicesOptOutDescription = remoteText(
  'android_privacy_choices_opt_out_description',
);
/**
 * Decides whether the data export sheet asks for a token before it sends its request.
 */
export const androidDataExportRecaptchaEnabled = remoteFlag('android_data_export_recaptcha_enabled');
export const androidYearOfTheHorseIconEnabled = remoteFlag('android_year_of_the_horse_icon_enabled');
export const helpCenterEnabled = remoteFlag('help_center');
export const helpCenterUrl = remoteText('help_center_url');
export const parentCenterEnabled = remoteFlag('parent_center');
export const parentCenterUrl = remoteText('parent_center_url');
export const safetyCenterEnabled = remoteFlag('safety_center');
export const safetyCenterUrl = remoteText('safety_center_url');
/**
 * The three social links name a default from the build's configuration; the other texts here name
 * none.
 */
export const settingsTwitterURL = remoteText('settings_twitter_url', () => buildConfig.socialPages.twitter);
export const settingsTikTokURL = remoteText('settings_tiktok_url', () => buildConfig.socialPages.tikTok);
export const settingsInstagramURL = remoteText(
  'settings_instagram_url',
  () => buildConfig.socialPages.instagram,
);
export const androidUserDataExportEnabled = remoteFlag('android_user_data_export_enabled');

/** Which notification settings people can see and change. */
const NotificationSettingsOfferedJsonCodec = jsonCodec(
  z.object({
    memory_moments: z.boolean(),
    new_moments: z.boolean(),
    quorvale_prompt: z.boolean(),
    new_quorvale_posts: z.boolean(),
    live_activities: z.boolean(),
    daily_reminder: z.boolean(),
  }),
);

/**
 * The schema requires all six switches as booleans, so a record that lacks one doesn't pass. An
 * empty value is marked as a failure too, and is not taken for a record without settings.
 */
export const androidNotificationPreferences = remoteJson(
  'android_notification_preferences',
  NotificationSettingsOfferedJsonCodec,
  getDefaultNotificationPreferences,
  { emptyIsFailure: true },
);

/**
 * The keys are renamed only after the check, so the remote record must say `help_center_url` while
 * the app reads `helpCenterUrl`. The renaming is shallow and leaves the keys inside `title` as
 * they are. A single invalid suggestion makes the whole list fail.
 */
const ReportProblemSuggestionsJsonCodec = jsonCodec(
  z.array(
    z
      .object({ uid: z.string(), title: LocalizedStringSchema, help_center_url: z.url() })
      .transform((suggestion) => camelcaseKeys(suggestion)),
  ),
);
/**
 * Taken from the schema's output, so it has the renamed keys.
 */
export type ReportProblemSuggestion = z.output<typeof ReportProblemSuggestionsJsonCodec>[number];

/**
 * The default is an empty list, so callers have to cope with no suggestions.
 */
export const reportProblemSuggestions = remoteJson(
  'android_report_problem_suggestions',
  ReportProblemSuggestionsJsonCodec,
  () => [],
);
