import type { Mail } from './deviceTypes';
import { phone } from './phone';
import { notePhoneAction } from './phoneActions';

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
