import { setStringAsync } from 'expo-clipboard';
import { t } from '../../i18n/t';
import { getApiLevel } from '../../native/device';
import { showToast } from '../../native/toast';

const FIRST_API_LEVEL_THAT_CONFIRMS = 33;

/** Puts a text on the clipboard and says so, where the system doesn't do that itself. */
export async function copyWithToast(text: string, confirmation: 'link_copied' | 'qr_code_link_copied') {
  if (!(await setStringAsync(text))) throw new Error('The clipboard is out of reach.');
  if ((getApiLevel() ?? 0) < FIRST_API_LEVEL_THAT_CONFIRMS) showToast(t(confirmation));
}

export const copyInviteMessage = (text: string) => copyWithToast(text, 'link_copied');
