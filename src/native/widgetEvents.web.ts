import { offerInConsole } from './browser/console';
import { onParentPageMessage } from './browser/parentPage';
import { sharedStorage } from './sharedStorage';

const listeners = new Set<(link?: string) => void>();

/** Calls back whenever a tap on the home-screen widget brings the app to the front. */
export function onOpenedFromWidget(listener: (link?: string) => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** The link with which a tap on the widget opens the app: it names the moment that the widget shows. */
async function getWidgetLink(): Promise<string> {
  const shown = JSON.parse(await sharedStorage.get('appData', 'null'));
  if (!shown) return 'brivet://widget';
  const { date, missed_moments_count: missed = 0 } = shown;
  const millis = date.seconds * 1000 + Math.floor(date.nanoseconds / 1_000_000);
  return `brivet://widget?type=catchup&moment_date_ms=${millis}&missed_moments_count=${missed}`;
}

/** Plays a tap on the home-screen widget. */
export async function openFromWidget() {
  const link = await getWidgetLink();
  for (const listener of listeners) listener(link);
}

offerInConsole('openFromWidget', openFromWidget);
onParentPageMessage('openFromWidget', openFromWidget);
