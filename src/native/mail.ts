import { composeAsync, isAvailableAsync } from 'expo-mail-composer';

export interface Mail {
  recipients: string[];
  subject: string;
  body: string;
  /** Addresses of local files. */
  attachments?: string[];
}

export const canComposeMail = () => isAvailableAsync();

/** Opens the mail app with the mail written. */
export async function composeMail(mail: Mail): Promise<void> {
  await composeAsync(mail);
}
