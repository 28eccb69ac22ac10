import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

/** Opens the share sheet with a text. Answers whether an app was chosen. */
export async function shareText(message: string, title?: string): Promise<boolean> {
  const { action } = await Share.share({ message, title });
  return action === Share.sharedAction;
}

/** Opens the share sheet with a local file. Closing the sheet is no failure. */
export const shareFile = (uri: string, mimeType: string) => shareAsync(uri, { mimeType });
