/*
 * Defines the events of the app as a whole: start, notifications, navigation, settings, launcher
 * icon and widget. The route given to `event` decides whether Amplitude gets an event without
 * condition, only while the remote list names it, or as the sole receiver. Some functions
 * translate their arguments first, so the reported value can differ from what the caller passes. A
 * changed notification preference is stored as a user property too.
 */
import { APP_ICON_IOS_MAP, type AppIconName } from '../appIconNames';
import { amplitudeOnly, both, listed } from '../delivery';
import { event } from '../event';
import { setUserProperty } from '../userProperties';

// Start and navigation
export const logSplashScreenHidden = event('splash_screen_hidden', listed);
/**
 * Carries no parameters, so it tells that a root error happened but not which one.
 */
export const logAndroidAppRootError = event('android_app_root_error', listed);
/** Whether the clean-up of storage that nothing uses any more went without an error. */
export const logCleanedStorage = event(
  'android_cleaned_deprecated_storage',
  amplitudeOnly,
  (success: boolean) => ({ success }),
);

/**
 * A missing type is reported as 'unknown' instead of being left out, so such openings can still be
 * counted; a missing campaign is simply omitted. `logOpenedNotification(undefined, null)` sends {
 * type: 'unknown' }.
 */
export const logOpenedNotification = event(
  'opened_notification',
  listed,
  (type: string | undefined, campaign?: string | null) => ({ type: type ?? 'unknown', campaign }),
);

/**
 * These strings are sent as they stand, so renaming one splits its figures between the old and the
 * new value.
 */
type NavigationEntryPoint =
  | 'home'
  | 'calendar'
  | 'chat'
  | 'camera'
  | 'history'
  | 'grid_toggle'
  | 'share_moment'
  | 'settings'
  | 'friends'
  | 'quorvale';
export const logNavigationEntryPointTapped = event(
  'navigation_entry_point_tapped',
  listed,
  (point: NavigationEntryPoint) => ({ point }),
);
export const logNavigationTabFocused = event(
  'navigation_tab_focused',
  listed,
  (tab: 'calendar' | 'home' | 'chat') => ({ tab }),
);

export const logFeatureDiscoveryPopupViewed = event(
  'feature_discovery_shown',
  listed,
  (popup: { campaign: string }) => popup,
);
/**
 * A dismissal is reported under the name `feature_discovery_completed`, with the same `campaign`
 * as the showing, which lets the two be matched.
 */
export const logFeatureDiscoveryPopupDismissed = event(
  'feature_discovery_completed',
  listed,
  (popup: { campaign: string }) => popup,
);

// Profile menu and settings
export const accountManagementAnalyticsKeys = {
  widgetSetup: 'Widget Setup',
  addWidget: 'Add the widget',
  widgetTutorial: 'Widget Tutorial',
  customizeWidget: 'Customize the widget',
  general: 'General',
  changePhone: 'Change phone number',
  addEmail: 'Add email address',
  changeEmail: 'Change email address',
  feedback: 'Share feedback',
  tryBeta: 'Try new features early',
  about: 'About',
  tikTok: 'TikTok',
  instagram: 'Instagram',
  twitter: 'Twitter',
  termsOfService: 'Terms of Service',
  privacyPolicy: 'Privacy Policy',
  dangerZone: 'Danger Zone',
  signOut: 'Sign out',
  deleteAccount: 'Delete account',
  reportProblem: 'Report problem',
  accountVisibility: 'Account visibility',
  cameraThemePicker: 'Camera theme picker',
  unblockUsers: 'Unblock users',
  privacySettings: 'Privacy settings',
  notifications: 'Notifications',
  qrCode: 'qr_code',
  share: 'Share Brivet',
  review: 'Rate Brivet',
} as const;
/**
 * The union of the texts, not of the keys: callers pass `accountManagementAnalyticsKeys.qrCode`,
 * and 'qr_code' is reported. It depends on the `as const` above; without that the type would widen
 * to any string.
 */
type ProfileMenuItem = (typeof accountManagementAnalyticsKeys)[keyof typeof accountManagementAnalyticsKeys];

export const logOpenedProfileMenu = event('opened_profile_menu', listed);
export const logOpenedAccountManagement = event('opened_account_management', listed);
export const logProfileMenuItemSelected = event(
  'profile_menu_item_selected',
  both,
  (item: ProfileMenuItem) => ({ item }),
);
export const logOpenedProblemSuggestion = event('opened_problem_suggestion', both, (uid: string) => ({
  uid,
}));
/**
 * The tags go out as one list in a single event, not as an event per tag.
 */
export const logSentSupportMessage = event(
  'sent_support_message',
  both,
  (location: string, tags: string[]) => ({ location, tags }),
);
/**
 * The property name is made from the key: ('chat', false) sets `notif_preference_chat` to false
 * once the event has been handed to its route. The value stays a boolean.
 */
export const logToggledNotificationPreference = event(
  'toggled_notification_preference',
  both,
  (key: string, value: boolean) => ({ key, value }),
  (key, value) => setUserProperty(`notif_preference_${key}`, value),
);
export const logUpdatedProfileInfo = event('updated_profile_info', both);
export const logChangedProfilePicture = event(
  'changed_profile_picture',
  both,
  (source: 'library' | 'camera', during_signup: boolean) => ({ source, during_signup }),
);

// Launcher icon and widget
export const logAppIconChanged = event('picked_app_icon', both, (iconId: AppIconName) => ({
  icon: APP_ICON_IOS_MAP[iconId],
}));
/**
 * The previous icon goes through the same map as in `picked_app_icon`, so both events use the same
 * names. Without a previous id the `&&` yields undefined, and `previous_icon` is left out.
 */
export const logAppIconReset = event(
  'reset_app_icon',
  both,
  (reason: 'not_available', previousIconId?: AppIconName) => ({
    reason,
    previous_icon: previousIconId && APP_ICON_IOS_MAP[previousIconId],
  }),
);
export const logWidgetPinStarted = event('widget_pin_started', both, (source: string) => ({ source }));
/**
 * Also covers a pin that failed, with `successful` false. Passing the same `source` as at the
 * start lets the two events be compared.
 */
export const logWidgetPinCompleted = event(
  'widget_pin_completed',
  both,
  (source: string, successful: boolean) => ({ source, successful }),
);
