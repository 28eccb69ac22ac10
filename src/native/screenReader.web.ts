import type { HostInstance } from 'react-native';
import { isTextField } from './keyboard';

/** Leads a screen reader to what has just opened. */
export function leadScreenReaderTo(view: HostInstance) {
  const focused = document.activeElement;
  // Whoever is typing goes on, unless that field lies beneath now.
  if (isTextField(focused) && !focused.closest('[inert]')) return;
  const element = view as unknown as HTMLElement;
  element.tabIndex = -1;
  element.focus({ preventScroll: true });
}

/** What had the focus when something opened over it, the latest last. */
let formers: HTMLElement[] = [];

/** Call it before something opens, since closed pages lose the focus; returns the way back, for when that closes. */
export function noteFocus() {
  const { activeElement } = document;
  formers = formers.filter((former) => former.isConnected && former !== activeElement);
  if (activeElement instanceof HTMLElement && activeElement !== document.body) formers.push(activeElement);
  return () => {
    // What has gone meanwhile doesn't take it, but what had it before might.
    while (document.activeElement === document.body && formers.length > 0) {
      formers.pop()?.focus({ preventScroll: true });
    }
  };
}

let announcer: HTMLElement | undefined;

/** Has a screen reader say something that happens without showing where people look. */
export function announce(text: string) {
  if (!announcer) {
    announcer = document.createElement('div');
    announcer.ariaLive = 'polite';
    announcer.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; opacity: 0;';
    document.body.append(announcer);
  }
  announcer.textContent = text;
}
