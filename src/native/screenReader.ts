import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Leads a screen reader to what has just opened. */
export const leadScreenReaderTo = (view: HostInstance) =>
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

/** For what a library has opened, while all else is out of reach. Phones go there by themselves. */
export const leadScreenReaderToWhatIsOpen = () => {};

/** Call it before something opens; returns the way back, for when that closes. Phones find back by themselves. */
export const noteFocus = () => () => {};

/** Has a screen reader say something that happens without showing where people look. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
