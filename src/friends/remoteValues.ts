/*
 * Declares the remote flag that sendFriendRequest's guard takes as `isEnabled`.
 */
import { remoteFlag } from '../core/remoteConfig/remoteValue';

export const androidFriendingRecaptchaEnabled = remoteFlag('android_friending_recaptcha_enabled');
