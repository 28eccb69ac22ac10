import { notePhoneAction } from './browser/phoneActions';

export const hasDailyReminders = true;

/** Replaces the reminders that the phone will show. */
export const scheduleReminders = async (remindersJson: string, isTimeSensitive: boolean) =>
  notePhoneAction('scheduleReminders', JSON.parse(remindersJson), isTimeSensitive);

export const removeAllReminders = async () => notePhoneAction('removeAllReminders');
