import { getApplicationIconAsync } from 'expo-intent-launcher';
import { ownModule } from './ownModule';

export type SocialAppOperation =
  | 'sendMessages'
  | 'sendWhatsapp'
  | 'sendSnapchatDm'
  | 'sendTelegram'
  | 'sendInstagramDm'
  | 'sendMessengerDm'
  | 'sendLineDm'
  | 'sendKakaoTalkDm'
  | 'sendZaloDm';

/** Brings an app forward with the text ready to be sent. Says nothing of what came of it. */
export function sendToSocialApp(operation: SocialAppOperation, text: string) {
  ownModule<Record<SocialAppOperation, (text: string) => void>>('SocialAppsModule')?.[operation]?.(text);
}

/** Only installed apps have an icon to give. */
export const isAppInstalled = async (packageName: string) =>
  (await getApplicationIconAsync(packageName)) !== '';
