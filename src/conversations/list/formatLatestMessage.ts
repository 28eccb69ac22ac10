import { t } from '../../i18n/t';
import type { Conversation } from '../../messaging/chats/conversation';
import type { User } from '../../people/users';

/** A chat in one line: what was last said, or felt about it. */
export function formatLatestMessage(
  { body: message, reaction }: Conversation['latestMessage'],
  ownUid: string,
  friend: User | undefined,
): string {
  if (reaction?.sender === ownUid) return t('you_reacted_to_message', { emoji: reaction.emoji, message });
  if (reaction && reaction.sender === friend?.uid) {
    const { emoji } = reaction;
    return t('contact_reacted_to_message', { contactName: friend.first_name, emoji, message });
  }
  return message || t('no_replies_yet');
}
