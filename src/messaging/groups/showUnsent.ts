import type { UnsentText } from '../unsentTexts';
import type { Group, GroupMessage } from './group';
import { isGroupRead } from './groupReadState';

const showText = (uid: string, { clientToken, chat, text, writtenAt }: UnsentText): GroupMessage => ({
  id: clientToken,
  clientToken,
  groupId: chat.id,
  senderId: uid,
  sentAt: writtenAt,
  status: 'pending',
  body: { type: 'text', content: text },
  reactions: [],
});

/**
 * The newest messages with the own ones that the server doesn't have yet in front, whatever the phone's clock says.
 */
export function withUnsentTexts(
  messages: readonly GroupMessage[],
  texts: readonly UnsentText[],
  uid: string,
): readonly GroupMessage[] {
  const arrived = new Set(messages.map(({ clientToken }) => clientToken));
  const unsent = texts.filter(({ clientToken }) => !arrived.has(clientToken));
  return unsent.length === 0
    ? messages
    : [...unsent.map((text) => showText(uid, text)).reverse(), ...messages];
}

/** The groups that the server will make of a first text. Until then they can only be read, like one that was left. */
export const listNewGroups = (texts: readonly UnsentText[]): Group[] =>
  texts.flatMap(({ chat, newGroup, isRefused, writtenAt }) =>
    newGroup && !isRefused
      ? {
          id: chat.id,
          name: newGroup.name,
          imageUrl: null,
          muted: false,
          users: newGroup.users.map((userId) => ({ userId, joinedAt: writtenAt })),
          lastReadAt: null,
          lastUpdatedAt: writtenAt,
          latestMessage: null,
        }
      : [],
  );

/** An own text that still waits is a group's latest message, unless there is something to read in it. */
export function withUnsentLatest(group: Group, texts: readonly UnsentText[], uid: string): Group {
  const last = texts.at(-1);
  const isOutdated = last === undefined || last.clientToken === group.latestMessage?.clientToken;
  return isOutdated || !isGroupRead(group, uid) ? group : { ...group, latestMessage: showText(uid, last) };
}
