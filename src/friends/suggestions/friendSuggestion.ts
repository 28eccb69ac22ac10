import type { PhoneContact } from '../../people/contacts/phoneContact';
import type { User } from '../../people/users';

/** Somebody to add: an entry of the address book, or a user's record. */
export type FriendSuggestion = PhoneContact | User;

export type SuggestionSource = 'contacts' | 'friends_of_friends';

export const isUser = (suggestion: FriendSuggestion): suggestion is User => 'uid' in suggestion;

/** What the suggestion is known by, also among those that the user dismissed. */
export const getSuggestionKey = (suggestion: FriendSuggestion) =>
  isUser(suggestion) ? suggestion.uid : suggestion.number;

export const getSuggestionName = (suggestion: FriendSuggestion) =>
  isUser(suggestion)
    ? [suggestion.first_name, suggestion.last_name].filter(Boolean).join(' ')
    : suggestion.name;
