import { t } from '../../i18n/t';
import { generateInviteLink, type InviteLinkAction } from '../generateInviteLink';

/** What friends read, with the user's link behind it. */
export const createInviteMessage = async (kind: InviteLinkAction) =>
  `${t('invite_message')} ${await generateInviteLink(kind)}`;
