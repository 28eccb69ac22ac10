import { offerInConsole } from './console';

/** What the app has asked the phone to do and a browser can't show, oldest first. */
export const phoneActions: { action: string; args: unknown[] }[] = [];

export function notePhoneAction(action: string, ...args: unknown[]) {
  phoneActions.push({ action, args });
}

offerInConsole('phoneActions', phoneActions);
