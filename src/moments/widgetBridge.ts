// Stand-in: it fetches no moment for the home-screen widget.
import { sharedStorage } from '../native/sharedStorage';

export const WIDGET_SHARED_STORAGE_KEYS = {
  LATEST_MOMENT: 'appData',
  IS_ONBOARDING: 'onboarding',
  STREAK: 'streak',
} as const;

export async function brivetWidgetRefresh(): Promise<void> {}

export async function brivetWidgetClear(): Promise<void> {
  await Promise.all(Object.values(WIDGET_SHARED_STORAGE_KEYS).map((key) => sharedStorage.clear(key)));
}
