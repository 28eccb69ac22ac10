import { phone } from './browser/phone';
import { notePhoneAction } from './browser/phoneActions';
import type { SocialAppOperation } from './deviceTypes';
import { shareText } from './share';

export type { SocialAppOperation } from './deviceTypes';

/** Brings an app forward with the text ready to be sent. Says nothing of what came of it. */
export function sendToSocialApp(operation: SocialAppOperation, text: string) {
  notePhoneAction(operation, text);
  shareText(text);
}

export const isAppInstalled = async (packageName: string) => !phone.missingApps.includes(packageName);
