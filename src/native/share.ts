import { Share as SystemShare } from 'react-native';
import Share, { Social } from 'react-native-share';
import { opensScreen } from './ownScreens';

/** Opens the share sheet with a text. Answers whether an app was chosen. */
export const shareText = opensScreen(async (message: string, title?: string): Promise<boolean> => {
  const { action } = await SystemShare.share({ message, title });
  return action === SystemShare.sharedAction;
});

/** Opens the share sheet with a local file. Closing the sheet answers false and is no failure. */
export const shareFile = opensScreen(
  async (uri: string, mimeType: string, message?: string): Promise<boolean> =>
    (await Share.open({ url: uri, type: mimeType, message, failOnCancel: false })).success,
);

/** Hands a picture or a video to Instagram as the background of a story. */
export const shareToStory = opensScreen(
  async (uri: string, kind: 'image' | 'video', appId: string): Promise<boolean> => {
    const background = kind === 'image' ? { backgroundImage: uri } : { backgroundVideo: uri };
    return (await Share.shareSingle({ social: Social.InstagramStories, appId, ...background })).success;
  },
);

export const shareToSnapchat = opensScreen(
  async (uri: string, mimeType: string): Promise<boolean> =>
    (await Share.shareSingle({ social: Social.Snapchat, url: uri, type: mimeType })).success,
);
