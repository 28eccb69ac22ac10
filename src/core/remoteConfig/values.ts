import { getBoolean, getString } from '../../native/remoteConfigClient';
import { buildConfig } from '../buildConfig';
import { remoteFlag, remoteNumber, remotePositiveNumber, remoteText } from './remoteValue';
import { getValueWithDefaultOverride } from './service';

// Values that several rooms read. What a single one reads stands in its own `remoteValues.ts`.

export const functionsDomains = remoteText('functions_domains');

// Uploads and downloads
export const imageStorageBucket = remoteText('storage_bucket');
export const androidUploadThumbnailImageQuality = remotePositiveNumber(
  'android_upload_thumbnail_image_quality',
);
export const androidUploadUseWebpThumbnail = remoteFlag('android_upload_use_webp_thumbnail');
export const androidAbusiveContentHandlingEnabled = remoteFlag('android_abusive_content_handling_enabled');
export const androidVideoPlayerEnabled = remoteFlag('android_video_player_enabled');

// History and catch-up
export const androidHistoryFriendCardEnabled = remoteFlag('android_history_friend_card_enabled');
export const androidHistoryManagerV4MinResults = remotePositiveNumber(
  'android_history_manager_v4_min_results',
);
export const androidCatchUpEnabled = remoteFlag('android_catch_up_enabled');
export const androidCatchUpDebugAlwaysOpen = remoteFlag('android_catch_up_debug_always_open');
export const isCatchUpAlwaysOpenDebugActive = () => buildConfig.isBeta && androidCatchUpDebugAlwaysOpen();

// Captions
export const androidOverlayItemsEnabled = remoteText('android_overlay_items_enabled');
export const overlayItems = remoteText('overlay_items');

// Actions that carry an anti-bot token when attestation gives none
export const androidSignupRecaptchaEnabled = remoteFlag('android_signup_recaptcha_enabled');
export const androidUsernamesRecaptchaEnabled = remoteFlag('android_usernames_recaptcha_enabled');

// Groups and conversations
const groupsFeatureModes = [
  'websocket_only',
  'sync_only',
  'sync_enabled_no_creation',
  'enabled',
  'disabled',
] as const;
export type GroupsFeatureMode = (typeof groupsFeatureModes)[number];

export function groupsFeatureMode(): GroupsFeatureMode {
  const value = getString('groups_feature_mode').trim();
  return groupsFeatureModes.find((mode) => mode === value) ?? 'disabled';
}

// Friends and invites
export const maxFriendsCount = remoteNumber('max_friends_count');
export const androidCopyLinkEnabled = remoteFlag('android_copy_link_enabled');

// Haptics
export const androidHapticsEnabled = remoteFlag('android_haptics_enabled');

// Quorvale: some accounts have it unless the server itself says otherwise
export const hasQuorvaleByDefault = (uid: string) => buildConfig.builtInAccounts.includes(uid);

export const androidQuorvaleEnabled = (uid: string) =>
  hasQuorvaleByDefault(uid)
    ? getValueWithDefaultOverride('android_quorvale_enabled', true).asBoolean()
    : getBoolean('android_quorvale_enabled');

// Known to the server, but nothing here depends on them yet
export const androidPersistOnboardingStepEnabled = remoteFlag('android_persist_onboarding_step');
export const androidWidgetWorkmanagerEnabled = remoteFlag('android_widget_workmanager_enabled');
export const androidUseThumbnailsInTimeline = remoteFlag('android_use_thumbnails_in_timeline');
