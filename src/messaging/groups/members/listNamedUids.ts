/*
 * Collects the ids of a message's sender, those who reacted, the people in a membership notice and
 * the moment's user; the same id can appear twice.
 */
import type { GroupMessage } from '../group';
import { getBodyMoment } from '../messageBody';

/** Everybody whose name a message may need. */
export function listNamedUids({ senderId, body, reactions }: GroupMessage): string[] {
  const uids = [senderId, ...reactions.map(({ userId }) => userId)];
  if (body.type === 'userAddedToGroup') uids.push(body.userId, body.addedByUserId);
  if (body.type === 'userRemovedFromGroup') uids.push(body.userId, body.removedByUserId);
  const moment = getBodyMoment(body);
  if (moment) uids.push(moment.user);
  return uids;
}
