import { alert } from './alert';
import { readContent } from './files';
import { notePhoneAction } from './phoneActions';

/** Opens the share sheet with a text. Answers whether an app was chosen. */
export async function shareText(message: string, title?: string): Promise<boolean> {
  notePhoneAction('shareText', message);
  if ('share' in navigator) return share({ text: message, title });
  return new Promise((resolve) => {
    alert(
      title ?? 'Share',
      message,
      [
        { text: 'Close', style: 'cancel', onPress: () => resolve(false) },
        { text: 'Copy', onPress: () => navigator.clipboard.writeText(message).finally(() => resolve(true)) },
      ],
      { cancelable: true, onDismiss: () => resolve(false) },
    );
  });
}

/** Opens the share sheet with a local file. Closing the sheet is no failure. */
export async function shareFile(uri: string, mimeType: string): Promise<void> {
  notePhoneAction('shareFile', uri, mimeType);
  const file = new File([await readContent(uri)], uri.split('/').at(-1) ?? 'brivet', { type: mimeType });
  if (navigator.canShare?.({ files: [file] })) await share({ files: [file] });
  else saveAsDownload(file, file.name);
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
