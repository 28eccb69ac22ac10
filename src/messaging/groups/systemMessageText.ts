import { t } from '../../i18n/t';
import type { GroupMessageBody } from './messageBody';

interface Readers {
  senderId: string;
  authUserId: string | null;
  /** "You" for the user. */
  nameOf: (uid: string) => string;
}

interface SystemMessageText {
  text: string;
  /** What stands out, in the order of the text. */
  boldTokens: readonly string[];
}

/** Whether a message tells of the group itself, and not what somebody wrote or sent. */
export const isSystemBody = ({ type }: GroupMessageBody) =>
  type !== 'text' && type !== 'moment' && type !== 'unknown';

/** What happened to a group, in words. */
export function systemMessageText(
  body: GroupMessageBody,
  { senderId, authUserId, nameOf }: Readers,
): SystemMessageText {
  switch (body.type) {
    case 'groupNameChanged': {
      const name = nameOf(senderId);
      const newName = body.name;
      return newName
        ? { text: t('group_system_name_changed', { name, newName }), boldTokens: [name, newName] }
        : { text: t('group_system_name_removed', { name }), boldTokens: [name] };
    }
    case 'userAddedToGroup': {
      const name = nameOf(body.userId);
      return { text: t('group_system_joined', { name }), boldTokens: [name] };
    }
    case 'userRemovedFromGroup': {
      const name = nameOf(body.userId);
      if (body.userId === body.removedByUserId) {
        return { text: t('group_system_left', { name }), boldTokens: [name] };
      }
      return body.userId === authUserId
        ? { text: t('group_system_removed_you'), boldTokens: [t('group_system_you')] }
        : { text: t('group_system_removed', { name }), boldTokens: [name] };
    }
    case 'groupImageChanged': {
      const name = nameOf(senderId);
      return { text: t('group_system_photo_changed', { name }), boldTokens: [name] };
    }
    default:
      return { text: t('group_system_unknown'), boldTokens: [] };
  }
}
