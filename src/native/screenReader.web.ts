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

/** For what a library has opened, while all else is out of reach. */
export function leadScreenReaderToWhatIsOpen() {
  const buttons = document.querySelectorAll<HTMLElement>('[role=button]');
  [...buttons].find((button) => !button.closest('[inert]'))?.focus({ preventScroll: true });
}

/** What had the focus when each thing opened that is open now, the latest last. */
let formers: readonly HTMLElement[] = [];

/** Call it before something opens, since closed pages lose the focus; returns the way back, for when that closes. */
export function noteFocus() {
  const former = document.activeElement as HTMLElement;
  const places = [...formers, former];
  formers = places;
  return () => {
    formers = formers.filter((other) => other !== former);
    // What has gone meanwhile doesn't take it, but what had it before might.
    for (const place of places.toReversed()) {
      if (document.activeElement === document.body) place.focus({ preventScroll: true });
    }
  };
}

const SPOKEN_AFTER = 1000;

let announcer: HTMLElement | undefined;
let emptying: ReturnType<typeof setTimeout>;

/** Has a screen reader say something that happens without showing where people look. */
export function announce(text: string) {
  if (!announcer) {
    announcer = document.createElement('div');
    announcer.ariaLive = 'polite';
    announcer.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; opacity: 0;';
    document.body.append(announcer);
  }
  announcer.textContent = text;
  // Else readers come across it on every page, also the next person's.
  clearTimeout(emptying);
  emptying = setTimeout(() => announcer?.replaceChildren(), SPOKEN_AFTER);
}
