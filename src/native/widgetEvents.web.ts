import { offerInConsole } from './browser/console';
import { onParentPageMessage } from './browser/parentPage';

const listeners = new Set<(link?: string) => void>();

/** Calls back whenever a tap on the home-screen widget brings the app to the front. */
export function onOpenedFromWidget(listener: (link?: string) => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Plays a tap on the home-screen widget. */
export function openFromWidget(link?: string) {
  for (const listener of listeners) listener(link);
}

offerInConsole('openFromWidget', openFromWidget);
onParentPageMessage('openFromWidget', (link) => openFromWidget(typeof link === 'string' ? link : undefined));
