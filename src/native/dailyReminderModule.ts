/*
 * Hands reminders, already written as JSON, to a native module that is looked up at each call.
 * Where the module or its method is absent, the calls resolve and do nothing.
 */
import { ownModule } from './ownModule';

interface DailyReminderModule {
  scheduleReminders(remindersJson: string, isTimeSensitive: boolean): Promise<void>;
  removeAllReminders(): Promise<void>;
}

const module = () => ownModule<DailyReminderModule>('DailyReminderModule');

/**
 * Settled once, when this module is loaded.
 */
export const hasDailyReminders = module() !== null;

/** Replaces the reminders that the phone will show. */
export async function scheduleReminders(remindersJson: string, isTimeSensitive: boolean): Promise<void> {
  await module()?.scheduleReminders?.(remindersJson, isTimeSensitive);
}

export async function removeAllReminders(): Promise<void> {
  await module()?.removeAllReminders?.();
}
