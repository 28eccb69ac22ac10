/*
 * Invites a phone contact through the phone's own messages app, with the text already filled in.
 * The steps run in order: a one-time explanation, the text, the link that opens the message, and
 * last the note that an invite was made.
 */
import { isFirstSMSInvite, setSentFirstSMSInvite } from '../../core/legacyStore';
import { logger } from '../../core/logger';
import { userPreferences } from '../../core/stores/userPreferences';
import { t } from '../../i18n/t';
import { alert } from '../../native/alert';
import { getCurrentUser } from '../../native/auth';
import { openURL } from '../../native/links';
import type { PhoneContact } from '../../people/contacts/phoneContact';
import { generateInviteLink } from '../../sharing/generateInviteLink';

/**
 * Opens a text message to somebody who isn't here yet, and is done once it is open. The first time it says before
 * where this leads.
 */
export async function inviteBySMS({ name, number }: PhoneContact, isFoundByNumber: boolean) {
  const uid = getCurrentUser()?.uid;
  if (await isFirstSMSInvite(uid)) {
    // Not awaited: a flag that can't be stored is logged and doesn't hold up the invite.
    setSentFirstSMSInvite(uid).catch(logger.error);
    await tellAboutMessages(name);
  }
  const text = isFoundByNumber
    ? t('i_added_you_to_my_brivet')
    : t('i_added_you_to_my_brivet_invite_link', { link: await generateInviteLink('Link') });
  // Encoding keeps characters such as & or # in the text from cutting the body short. If opening
  // fails, the invite isn't noted.
  await openURL(`sms:${number}?body=${encodeURIComponent(text)}`);
  userPreferences.noteInvite(uid ?? '');
}

const tellAboutMessages = (name: string) =>
  new Promise<void>((resolve) => {
    const open = { text: t('first_invite_modal_cta'), onPress: () => resolve() };
    const message = t('first_invite_modal_message', { name });
    // The promise settles only through the button, so the dialog must not be dismissible in
    // another way, or the invite would wait forever.
    alert(t('first_invite_modal_title', { name }), message, [open], { cancelable: false });
  });
