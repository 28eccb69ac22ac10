import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import type { Mail } from './deviceTypes';

export type { Mail } from './deviceTypes';

export const canComposeMail = () => isAvailableAsync();

/** Opens the mail app with the mail written. */
export async function composeMail(mail: Mail): Promise<void> {
  await composeAsync(mail);
}
