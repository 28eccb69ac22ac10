import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import type { Mail } from './deviceTypes';
import { opensScreen } from './ownScreens';

export type { Mail } from './deviceTypes';

export const canComposeMail = () => isAvailableAsync();

/** Opens the mail app with the mail written. */
export const composeMail = opensScreen(async (mail: Mail): Promise<void> => {
  await composeAsync(mail);
});
