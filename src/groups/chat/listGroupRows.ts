import type { GroupMessage } from '../../messaging/groups/group';
import { type GroupMessageMoment, getBodyMoment, getBodyText } from '../../messaging/groups/messageBody';
import { isSystemBody } from '../../messaging/groups/systemMessageText';

const HOUR = 60 * 60 * 1000;

/** A message of a group and its place among those around it. */
export interface GroupRow {
  message: GroupMessage;
  kind: 'system' | 'moment' | 'text';
  /** Stands above the first message after an hour of silence. */
  showsTimestamp: boolean;
  /** Somebody begins to speak: of others, the name stands there. */
  beginsBlock: boolean;
  /** Somebody has said what they had to say: their face stands there. */
  endsBlock: boolean;
  /** What the text answers, unless the one before it shows the same. */
  answeredMoment: GroupMessageMoment | null;
  followsMoment: boolean;
}

const isLongAfter = (newer: GroupMessage, older: GroupMessage) => newer.sentAt - older.sentAt > HOUR;

const isApart = (newer: GroupMessage | undefined, older: GroupMessage | undefined) =>
  !newer ||
  !older ||
  newer.senderId !== older.senderId ||
  isLongAfter(newer, older) ||
  isSystemBody(newer.body) ||
  isSystemBody(older.body);

function getAnsweredMoment(message: GroupMessage, previous: GroupMessage | undefined) {
  const moment = getBodyMoment(message.body);
  if (!moment?.thumbnailUrl) return null;
  const isRepeated =
    previous?.senderId === message.senderId &&
    message.sentAt - previous.sentAt < HOUR &&
    getBodyMoment(previous.body)?.thumbnailUrl === moment.thumbnailUrl;
  return isRepeated ? null : moment;
}

function getKind({ body }: GroupMessage): GroupRow['kind'] {
  if (isSystemBody(body)) return 'system';
  return getBodyMoment(body)?.thumbnailUrl && !getBodyText(body) ? 'moment' : 'text';
}

/** How a group's chat shows its messages; both lists begin with the newest. */
export const listGroupRows = (messages: readonly GroupMessage[]): GroupRow[] =>
  messages.map((message, index) => {
    const previous = messages[index + 1];
    const kind = getKind(message);
    return {
      message,
      kind,
      showsTimestamp: !previous || isLongAfter(message, previous),
      beginsBlock: isApart(message, previous),
      endsBlock: isApart(messages[index - 1], message),
      answeredMoment: kind === 'text' ? getAnsweredMoment(message, previous) : null,
      followsMoment: previous !== undefined && getKind(previous) === 'moment',
    };
  });
