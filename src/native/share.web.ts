import { alert } from './alert';
import { tellParentPage } from './browser/parentPage';
import { notePhoneAction } from './browser/phoneActions';
import { readContent } from './files';

/** Opens the share sheet with a text. Answers whether an app was chosen. */
export async function shareText(message: string, title?: string): Promise<boolean> {
  notePhoneAction('shareText', message);
  // The start page hands it to the other phone.
  if (tellParentPage('message', message)) return true;
  if ('share' in navigator) return share({ text: message, title });
  return new Promise((resolve) => {
    alert(
      title ?? 'Share',
      message,
      [
        { text: 'Close', style: 'cancel', onPress: () => resolve(false) },
        { text: 'Copy', onPress: () => copy(message).then(resolve) },
      ],
      { cancelable: true, onDismiss: () => resolve(false) },
    );
  });
}

/** Opens the share sheet with a local file. Closing the sheet answers false and is no failure. */
export async function shareFile(uri: string, mimeType: string, message?: string): Promise<boolean> {
  notePhoneAction('shareFile', uri, mimeType, message);
  const file = new File([await readContent(uri)], uri.split('/').at(-1) ?? 'brivet', { type: mimeType });
  if (navigator.canShare?.({ files: [file] })) return share({ files: [file], text: message });
  saveAsDownload(file, file.name);
  return true;
}

/** Hands a picture or a video to Instagram as the background of a story. */
export const shareToStory = (uri: string, kind: 'image' | 'video', _appId: string) =>
  shareFile(uri, kind === 'image' ? 'image/png' : 'video/mp4');

export const shareToSnapchat = (uri: string, mimeType: string) => shareFile(uri, mimeType);

async function copy(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    // The page may not use the clipboard; the text can still be read in the dialog.
    return false;
  }
}

async function share(content: ShareData): Promise<boolean> {
  try {
    await navigator.share(content);
    return true;
  } catch (error) {
    if (error instanceof Error && error.name === 'AbortError') return false;
    throw error;
  }
}

/** The browser's way of leaving something with the user. */
export function saveAsDownload(content: Blob, name: string) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
