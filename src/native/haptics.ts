import { ImpactFeedbackStyle, impactAsync, NotificationFeedbackType, notificationAsync } from 'expo-haptics';
import { Vibration } from 'react-native';

const IMPACT = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
};
const NOTIFICATION = {
  success: NotificationFeedbackType.Success,
  error: NotificationFeedbackType.Error,
};

// Feedback that fails is no fault: the phone may have no motor, or the user switched it off.
const ignore = () => {};

export function impact(strength: keyof typeof IMPACT) {
  impactAsync(IMPACT[strength]).catch(ignore);
}

export function notifyByTouch(outcome: keyof typeof NOTIFICATION) {
  notificationAsync(NOTIFICATION[outcome]).catch(ignore);
}

/** Vibrates until `stopVibration`. */
export const startVibration = () => Vibration.vibrate([0, 30000], true);
export const stopVibration = () => Vibration.cancel();
