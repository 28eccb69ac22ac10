import Share from 'react-native-share';
import type { SocialAppOperation } from './deviceTypes';
import { ownModule } from './ownModule';
import { shareText } from './share';

export type { SocialAppOperation } from './deviceTypes';

/** Brings an app forward with the text ready to be sent. Says nothing of what came of it. */
export function sendToSocialApp(operation: SocialAppOperation, text: string) {
  const module = ownModule<Record<SocialAppOperation, (text: string) => void>>('SocialAppsModule');
  if (module?.[operation]) module[operation](text);
  // In a build that can't choose the app, people do. Whoever picks none knows that nothing was sent.
  else shareText(text).catch(() => {});
}

export const isAppInstalled = async (packageName: string) =>
  (await Share.isPackageInstalled(packageName)).isInstalled;
