import { alert } from './alert';
import { offerInConsole } from './browser/console';
import { onParentPageMessage, tellParentPage } from './browser/parentPage';
import { phone } from './browser/phone';
import { notePhoneAction } from './browser/phoneActions';

const listeners = new Set<(url: string) => void>();

// The page's own address is no link meant for the app; only `?link=` carries one. It is taken out of
// the address, since a phone that starts again does not open its last link again.
function takeLaunchLink(): string | null {
  const page = new URL(location.href);
  const link = page.searchParams.get('link');
  if (link === null) return null;
  page.searchParams.delete('link');
  history.replaceState(history.state, '', page);
  return link;
}

const launchLink = takeLaunchLink();

/** The link that started the app, or null. */
export const getInitialURL = async () => launchLink;

export function onLink(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Plays a link that the phone opens with this app. */
export function openLink(url: string) {
  for (const listener of listeners) listener(url);
}

/** Rejects when no app opens the address. */
export async function openURL(url: string): Promise<void> {
  notePhoneAction('openURL', url);
  if (phone.refusesLinks) throw new Error(`No app opens ${url}.`);
  const { protocol, searchParams, pathname } = new URL(url);
  if (protocol === 'brivet:') openLink(url);
  else if (protocol === 'sms:') sendTextMessage(pathname, searchParams.get('body') ?? '');
  else if (protocol === 'http:' || protocol === 'https:') window.open(url, '_blank', 'noopener');
  else location.assign(url);
}

/** To the other phone on the start page; elsewhere it can only be shown. */
function sendTextMessage(number: string, text: string) {
  if (!tellParentPage('message', text)) alert(`Message to ${number}`, text);
}

export const canOpenURL = async (url: string) => URL.canParse(url) && !phone.refusesLinks;

offerInConsole('openLink', openLink);
onParentPageMessage('openLink', (url) => openLink(String(url)));
