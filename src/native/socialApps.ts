import Share from 'react-native-share';
import type { SocialAppOperation } from './deviceTypes';
import { ownModule } from './ownModule';

export type { SocialAppOperation } from './deviceTypes';

/** Brings an app forward with the text ready to be sent. Says nothing of what came of it. */
export function sendToSocialApp(operation: SocialAppOperation, text: string) {
  ownModule<Record<SocialAppOperation, (text: string) => void>>('SocialAppsModule')?.[operation]?.(text);
}

export const isAppInstalled = async (packageName: string) =>
  (await Share.isPackageInstalled(packageName)).isInstalled;
