import { phone } from './browser/phone';
import { notePhoneAction } from './browser/phoneActions';
import type { Mail } from './deviceTypes';

export type { Mail } from './deviceTypes';

export const canComposeMail = async () => phone.hasMailApp;

/** Opens the mail app with the mail written. A mail link carries no attachments. */
export async function composeMail(mail: Mail): Promise<void> {
  notePhoneAction('composeMail', mail);
  const { recipients, subject, body } = mail;
  location.assign(
    `mailto:${recipients.join(',')}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`,
  );
}
