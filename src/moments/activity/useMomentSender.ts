/*
 * Joins three sources into what is displayed about a sender: the friends in the history, the
 * phone's contacts and, for group moments of somebody else, the user profiles.
 */
import { useContacts } from '../../people/contacts/ContactsProvider';
import { doesUserHaveProfileBadge } from '../../people/users';
import { friendUidToContact, type SenderDisplay } from '../cell/friendUidToContact';
import type { MomentItem } from '../feed/historyItems';
import { useHistorySelector } from '../store/HistoryProvider';
import { useGroupMomentSender } from './useGroupMomentSender';

interface MomentSender extends SenderDisplay {
  showProfileBadge: boolean;
}

/** Who sent a moment, as the user knows them. */
export function useMomentSender(moment: MomentItem | undefined): MomentSender | undefined {
  const friends = useHistorySelector((history) => history.friends);
  const { contacts } = useContacts();
  const groupSender = useGroupMomentSender(moment);
  // Only after all hooks, which must run in the same order whether there is a moment or not.
  if (!moment) return undefined;
  const friend = {
    ...friendUidToContact(friends, contacts, moment.user),
    showProfileBadge: doesUserHaveProfileBadge(friends.find(({ uid }) => uid === moment.user)?.badge),
  };
  // In a group, people answer somebody who need not be their friend.
  if (!groupSender) return friend;
  // The profile replaces only name and picture; the badge still comes from the friends.
  const { first_name: firstName, profile_picture_url: profilePictureUrl } = groupSender;
  return { ...friend, firstName, profilePictureUrl };
}
