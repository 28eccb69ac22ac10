import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Leads a screen reader to what has just opened. */
export const leadScreenReaderTo = (view: HostInstance) =>
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

/** For what a library opens. Phones go there by themselves, since all else is closed by then. */
export const leadScreenReaderToRest = () => {};

/** Call it before something opens; returns the way back, for when that closes. Phones find back by themselves. */
export const noteFocus = () => () => {};

/** Has a screen reader say something that happens without showing where people look. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
