/*
 * Shows alerts in the browser as modal `<dialog>` elements. Each call joins the `waiting` queue,
 * and `open` lets only one through at a time; closing it brings up the next. Buttons, Escape, the
 * back key and clicks on the backdrop all end in the same `close`, which keeps the queue moving.
 */
import type { AlertButton, AlertOptions } from 'react-native';
import { untilCancelled } from './alertAnswers';
import { addBackKeyListener } from './backKey';

export type { AlertButton, AlertOptions } from 'react-native';

interface Alert {
  title: string;
  message?: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

const waiting: Alert[] = [];
let open = false;

/** Like the phone's system dialog: one at a time, above everything else. */
export function alert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: 'OK' }],
  options: AlertOptions = {},
) {
  // The buttons are wrapped when the alert is asked for, not when it shows, so a `cancelAlerts`
  // that comes while it still waits counts for it too.
  waiting.push({ title, message, buttons: untilCancelled(buttons), options });
  showNext();
}

function showNext() {
  const next = open ? undefined : waiting.shift();
  if (!next) return;
  open = true;
  show(next, () => {
    open = false;
    showNext();
  });
}

function show({ title, message, buttons, options }: Alert, onClosed: () => void) {
  const dialog = document.createElement('dialog');
  dialog.className = 'phone-alert';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);
  dialog.append(paragraph('phone-alert-title', title));
  if (message) dialog.append(paragraph('phone-alert-message', message));

  const close = (afterwards?: () => void) => {
    // A removed dialog is no longer connected, so a second call does nothing. Otherwise `onClosed`
    // would run twice and could open two alerts at once.
    if (!dialog.isConnected) return;
    stopListening();
    dialog.close();
    dialog.remove();
    // The queue moves on before the button's handler runs. If B waits behind A and A's handler
    // raises C, B shows first and C after it.
    onClosed();
    afterwards?.();
  };
  // Gives the same answer whether or not the alert closes, so one that must be answered still
  // claims the back key.
  const dismiss = () => {
    if (options.cancelable) close(options.onDismiss);
    return true;
  };

  const row = document.createElement('div');
  row.className = 'phone-alert-buttons';
  for (const { text = 'OK', style = 'default', onPress, isPreferred } of buttons) {
    const button = document.createElement('button');
    button.textContent = text;
    button.dataset.style = style;
    // A lone button takes the focus unless `isPreferred` is false; among several, only a preferred
    // one does.
    button.autofocus = isPreferred ?? buttons.length === 1;
    button.onclick = () => close(() => onPress?.());
    row.append(button);
  }
  dialog.append(row);

  // The dialog hears Escape first, so that what lies beneath it, a sheet or a modal, stays open.
  dialog.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    event.stopPropagation();
    dismiss();
  });
  // The browser's own cancelling would close the dialog past `close`, leaving `open` true and
  // every later alert waiting.
  dialog.addEventListener('cancel', (event) => event.preventDefault());
  dialog.addEventListener('click', (event) => {
    // A click on the backdrop has the dialog itself as its target, one on a button has that
    // button.
    if (event.target === dialog) dismiss();
  });
  const stopListening = addBackKeyListener(dismiss);

  addStyles();
  document.body.append(dialog);
  // `showModal` throws for a dialog outside the document, so it has to come after the append.
  dialog.showModal();
}

function paragraph(className: string, text: string) {
  const element = document.createElement('p');
  element.className = className;
  // Set as text, so markup in a title or message shows as it is written.
  element.textContent = text;
  return element;
}

function addStyles() {
  if (document.getElementById('phone-alert-styles')) return;
  const styles = document.createElement('style');
  styles.id = 'phone-alert-styles';
  styles.textContent = `
    .phone-alert {
      box-sizing: border-box; width: min(320px, calc(100vw - 48px)); padding: 0; border: none;
      border-radius: 28px; background: #242426; color: white; overflow: hidden;
      font: 15px/21px ProximaSoftMedium, system-ui, sans-serif; text-align: center;
      animation: phone-alert-in 160ms cubic-bezier(0.2, 0.8, 0.2, 1);
    }
    .phone-alert::backdrop { background: rgba(0, 0, 0, 0.6); animation: phone-alert-fade 160ms; }
    .phone-alert p { margin: 0 24px; white-space: pre-line; overflow-wrap: anywhere; }
    .phone-alert-title { padding-top: 24px; font-size: 18px; line-height: 24px; font-family: ProximaSoftBold, system-ui; }
    .phone-alert-message { padding-top: 8px; color: rgba(255, 255, 255, 0.7); }
    .phone-alert-buttons { display: flex; flex-wrap: wrap; gap: 8px; padding: 24px; }
    .phone-alert button {
      flex: 1 1 40%; min-height: 46px; padding: 0 12px; border: none; border-radius: 23px; cursor: pointer;
      background: #3a3a3c; color: white; font: 16px ProximaSoftBold, system-ui;
    }
    .phone-alert button[data-style='destructive'] { color: #ff6259; }
    .phone-alert button[data-style='cancel'] { background: none; color: rgba(255, 255, 255, 0.7); }
    .phone-alert button:active { opacity: 0.6; }
    .phone-alert button:focus-visible { outline: 2px solid #ffb800; }
    @keyframes phone-alert-in { from { opacity: 0; transform: scale(1.08); } }
    @keyframes phone-alert-fade { from { opacity: 0; } }
  `;
  document.head.append(styles);
}
