import { BackHandler } from 'react-native';
import { notePhoneAction } from './browser/phoneActions';
import { dismissKeyboard } from './keyboard';

type Handler = () => boolean;

const handlers: { run: Handler }[] = [];

/** Handlers are asked newest first until one answers true. Returns the way to stop listening. */
export function addBackKeyListener(run: Handler): () => void {
  const entry = { run };
  handlers.push(entry);
  holdPage();
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
}

export const leaveApp = () => notePhoneAction('leaveApp');

// As on the phone, the first press only puts the keyboard away.
const pressBackKey = () => dismissKeyboard() || [...handlers].reverse().some(({ run }) => run());

// The browser's back button can't be stopped, only noticed after it has gone one entry back. So the
// page keeps an entry of its own in front of it, and puts it there again when a handler took the press.
let pageHeld = false;

function holdPage() {
  if (pageHeld) return;
  pageHeld = true;
  history.pushState({ brivet: 'back key' }, '');
}

window.addEventListener('popstate', () => {
  if (!pageHeld) return;
  pageHeld = false;
  if (pressBackKey()) holdPage();
  else history.back();
});

function answerEscape(event: KeyboardEvent) {
  if (event.key === 'Escape' && !event.defaultPrevented && pressBackKey()) event.preventDefault();
}

window.addEventListener('keydown', answerEscape);

// Text fields keep their key presses to themselves, so these are caught on their way in.
window.addEventListener(
  'keydown',
  (event) => {
    if (event.target instanceof HTMLElement && event.target.matches('input, textarea')) answerEscape(event);
  },
  true,
);

// Libraries ask react-native itself, whose browser form has no back key.
BackHandler.addEventListener = (_event, handler) => ({
  remove: addBackKeyListener(() => handler(new Event('hardwareBackPress')) === true),
});
BackHandler.exitApp = leaveApp;
