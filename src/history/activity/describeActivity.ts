import { truncate } from '../../core/text';
import { t } from '../../i18n/t';

/** What somebody did with a photo: an emoji that they sent, or none from who just looked. */
export interface Activity {
  senderUid: string;
  emoji?: string;
}

export const getSenders = (activities: readonly Activity[]): string[] => [
  ...new Set(activities.map(({ senderUid }) => senderUid)),
];

export const getEmojis = (activities: readonly Activity[]): string[] => [
  ...new Set(activities.flatMap(({ emoji }) => emoji ?? [])),
];

const LONGEST_NAME = 20;

/** Who sends what, while it flies over the photo. */
export function describeReactions(reactions: readonly Activity[], getName: (uid: string) => string): string {
  const [sender = '', ...others] = getSenders(reactions);
  const emoji = getEmojis(reactions).join(' ');
  return others.length === 0
    ? t('friend_sent_emoji', { name: truncate(getName(sender), LONGEST_NAME), emoji })
    : t('friends_sent_emojis', { friendsCount: others.length + 1, emojis: emoji });
}
