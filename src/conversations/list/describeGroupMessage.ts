import { t } from '../../i18n/t';
import type { GroupMessage } from '../../messaging/groups/group';
import { getNewestReaction } from '../../messaging/groups/groupReadState';
import { getBodyText } from '../../messaging/groups/messageBody';
import { systemMessageText } from '../../messaging/groups/systemMessageText';

interface Names {
  ownUid: string | null;
  /** "You" for the user themselves. */
  getName: (uid: string) => string;
}

/** A group in one line: what was last said or done, or felt about it since. */
export function describeGroupMessage(latest: GroupMessage, names: Names): string {
  const reaction = getNewestReaction(latest.reactions);
  return reaction && reaction.createdAt > latest.sentAt
    ? describeReaction(latest, reaction, names)
    : describeBody(latest, names);
}

function describeReaction(
  { senderId, body }: GroupMessage,
  { userId, emoji }: GroupMessage['reactions'][number],
  { ownUid, getName }: Names,
) {
  const [name, contactName] = [getName(senderId), getName(userId)];
  const isOwn = userId === ownUid;
  if (body.type !== 'moment') {
    const message = getBodyText(body);
    return isOwn
      ? t('you_reacted_to_message', { emoji, message })
      : t('contact_reacted_to_message', { contactName, emoji, message });
  }
  if (isOwn) return t('you_reacted_to_brivet', { emoji, name });
  return senderId === ownUid
    ? t('contact_reacted_to_your_brivet', { contactName, emoji })
    : t('contact_reacted_to_brivet', { contactName, emoji, name });
}

function describeBody({ senderId, body }: GroupMessage, { ownUid, getName }: Names) {
  switch (body.type) {
    case 'text':
      return getBodyText(body);
    case 'moment':
      return t('group_sent_a_brivet', { name: getName(senderId) });
    case 'unknown':
      return '';
    default:
      return systemMessageText(body, { senderId, authUserId: ownUid, nameOf: getName }).text;
  }
}
