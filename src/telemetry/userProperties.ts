/*
 * Reports properties of the user to Firebase and Amplitude. The exported setters all end in
 * `setUserProperties`, which turns values into text for the first service and passes them
 * unchanged to the second. Most of them hand over a single property by way of `setUserProperty`,
 * while the sign-in facts go together as one group. No value is kept here, so calling a setter
 * again with the same value sends it again.
 */
import { hasContactsPermission } from './contactsPermission';
import { identifyInAmplitude, setUserPropertyInFirebase } from './delivery';

/** Facts about the user, the account and the device, which both services attach to later events. */
function setUserProperties(properties: Record<string, unknown>) {
  for (const [name, value] of Object.entries(properties)) {
    // JSON keeps the limits between answers: ['tv', 'friend'] becomes '["tv","friend"]', where
    // `String` would give 'tv,friend'.
    setUserPropertyInFirebase(name, Array.isArray(value) ? JSON.stringify(value) : String(value));
  }
  // One call carries the whole group, whereas the loop above makes one call for each name.
  identifyInAmplitude({ set: properties });
}

export function setUserProperty(name: string, value: unknown) {
  setUserProperties({ [name]: value });
}

/**
 * Fixes the name and the value's type once, and returns the setter that takes only the value.
 */
const property =
  <Value>(name: string) =>
  (value: Value) =>
    setUserProperty(name, value);

// Friends and groups
export const setFriendsCount = property<number>('friends_count');
export const setIncomingFriendRequestsCount = property<number>('incoming_friend_requests');
export const setOutgoingFriendRequestsCount = property<number>('outgoing_friend_requests');
export const setFofSuggestionsEnabled = property<boolean>('fof_suggestions_enabled');
export const setHistoryFriendCardEnabled = property<boolean>('history_friend_card_enabled');
export const setGroupsFeatureMode = property<string>('groups_feature_mode');
export const setGroupsCount = property<number>('groups_count');

// Account
export const setHasEmail = property<boolean>('has_email');
export const setEmailVerifiedStatus = property<boolean>('verified_email');
export const setHasUsername = property<boolean>('has_username');
export const setUsernamesEnabled = property<boolean>('usernames_enabled');
export const setShowedSignupSurvey = property<boolean>('showed_signup_survey');
export const setHasOptedOutTargetedAds = property<boolean>('has_opted_out_targeted_ads');
export const setProfileBadgeEnabled = property<boolean>('profile_badge_enabled');
export const setCameraTheme = property<string>('camera_theme');
export const setHasZoomedHistory = property<boolean>('has_zoomed_history');

/**
 * Without a `signUpAuthType` the spread adds no key at all. An undefined value under that key
 * would reach Firebase as the text 'undefined'.
 */
export function setSignedInProperties(account: {
  /** Only a sign-up has one. */
  signUpAuthType?: string;
  latestAuthType: string;
  hasEmail: boolean;
  hasPhone: boolean;
}) {
  setUserProperties({
    ...(account.signUpAuthType !== undefined && { sign_up_auth_type: account.signUpAuthType }),
    latest_auth_type: account.latestAuthType,
    has_email: account.hasEmail,
    has_phone: account.hasPhone,
  });
}

export function setStreakUserProperties(streak: { count: number; last_updated_yyyymmdd: number }) {
  setUserProperty('streak', streak.count);
  setUserProperty('streak_count_last_updated', streak.last_updated_yyyymmdd);
}

// Permissions
/** Without an answer from the caller, asks the platform. */
export async function setEnabledContacts(enabled?: boolean) {
  // `??` keeps an explicit false; only a missing answer leads to the question. `String` comes
  // first, so Amplitude too gets 'true' or 'false' as text, unlike the boolean properties above.
  setUserProperty('enabled_contacts', String(enabled ?? (await hasContactsPermission())));
}

export function setHasSkippedContactsAccess(skipped: boolean) {
  setUserProperty('skipped_contacts', String(skipped));
}

/**
 * Yields 2 when granted and 1 when not, so a refusal is still a number other than 0.
 */
export const notificationStatus = (granted: boolean) => (granted ? 2 : 1);

export function setNotificationStatus(granted: boolean) {
  setUserProperty('notification_status', notificationStatus(granted));
}

export const setLocationAccessStatus = property<string>('android:location_auth_status');

// Device and build
export const setWidgetPinAvailable = property<boolean>('widget_pin_available');
export const setOpenBeta = property<boolean>('android_openbeta');
export const setNavUserProperty = () => setUserProperty('android_nav_v2', true);
export const setFontScaleMetrics = property<number>('android_font_scale');
export const setPixelRatio = property<number>('android_pixel_ratio');
export const setNavigationMode = property<string | number>('android_nav_mode');

/**
 * Sends three separate properties. The ratio is height over width: 400 by 800 gives 2, and a
 * window wider than it is high gives less than 1.
 */
export function setDeviceDimensions(width: number, height: number) {
  setUserProperty('device_width', width);
  setUserProperty('device_height', height);
  setUserProperty('device_aspect_ratio', height / width);
}
