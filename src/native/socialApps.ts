import Share from 'react-native-share';
import type { SocialAppOperation } from './deviceTypes';
import { ownModule } from './ownModule';
import { opensScreen } from './ownScreens';
import { shareText } from './share';

export type { SocialAppOperation } from './deviceTypes';

/** Brings an app forward with the text ready to be sent. Says nothing of what came of it. */
export const sendToSocialApp = opensScreen(async (operation: SocialAppOperation, text: string) => {
  const module = ownModule<Record<SocialAppOperation, (text: string) => void>>('SocialAppsModule');
  if (module?.[operation]) module[operation](text);
  // In a build that can't choose the app, people do. Whoever picks none knows that nothing was sent.
  else await shareText(text).catch(() => {});
});

export const isAppInstalled = async (packageName: string) =>
  (await Share.isPackageInstalled(packageName)).isInstalled;
