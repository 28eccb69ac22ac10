import { containsEmoji } from '../../core/emoji';
import type { FofSortWeights } from '../../core/remoteConfig/schemas';
import { toSearchText } from '../../core/text';
import type { PhoneContact } from '../../people/contacts/phoneContact';
import { type FriendSuggestion, getSuggestionKey, isUser } from './friendSuggestion';

const PICKED = 10;
/** Who marks more people than this with an emoji doesn't mean their closest friends. */
const MOST_EMOJI_NAMES = 4;

/** The likeliest friends in an address book that is sorted by name. */
export function getFriendSuggestions(contacts: readonly PhoneContact[]): PhoneContact[] {
  const withEmoji = contacts.filter(({ name }) => containsEmoji(name));
  const picked = new Set(withEmoji.length <= MOST_EMOJI_NAMES ? withEmoji : []);

  const scored = contacts.filter((contact) => (contact.score ?? 0) > 0 && !picked.has(contact));
  scored.sort((a, b) => (b.score ?? 0) - (a.score ?? 0));
  for (const contact of scored.slice(0, PICKED)) picked.add(contact);

  const withPicture = contacts.filter(({ imageAvailable }) => imageAvailable);
  for (const contact of [...withPicture, ...contacts]) {
    if (picked.size >= PICKED) break;
    picked.add(contact);
  }
  return [...picked];
}

interface Ranking {
  weights: FofSortWeights;
  /** With how many of the user's friends somebody is friends. */
  fofCountByUid: ReadonlyMap<string, number>;
}

/** Best first; equals keep their order. */
export function sortSuggestions(
  suggestions: readonly FriendSuggestion[],
  { weights, fofCountByUid }: Ranking,
): FriendSuggestion[] {
  const getScore = (suggestion: FriendSuggestion) => {
    const chance = weights.random * jitter(getSuggestionKey(suggestion));
    if (isUser(suggestion)) {
      const mutual = fofCountByUid.get(suggestion.uid) ?? 0;
      const hasPicture = Boolean(suggestion.profile_picture_url);
      return weights.fof_per_mutual * mutual + weights.with_photo * Number(hasPicture) + chance;
    }
    return (
      weights.contact_with_emoji * Number(containsEmoji(suggestion.name)) +
      weights.contact_per_mutual * (suggestion.commonFriendsCount ?? 0) +
      weights.with_photo * Number(suggestion.imageAvailable === true) +
      chance
    );
  };
  return suggestions
    .map((suggestion) => ({ suggestion, score: getScore(suggestion) }))
    .sort((a, b) => b.score - a.score)
    .map(({ suggestion }) => suggestion);
}

const LARGEST_PRIME = 2 ** 31 - 1;

/** A number from 0 to 1 that looks random and is always the same for a key, so that the list doesn't reshuffle. */
export function jitter(key: string): number {
  let hash = 0;
  for (let index = 0; index < key.length; index++) hash = (31 * hash + key.charCodeAt(index)) % LARGEST_PRIME;
  return hash / LARGEST_PRIME;
}

/** The contacts of whom a name begins with the query. */
export function searchByName<Entry extends Pick<PhoneContact, 'name' | 'firstName' | 'lastName'>>(
  list: readonly Entry[],
  query: string,
): Entry[] {
  const start = toSearchText(query);
  if (!start) return [];
  return list.filter(({ firstName, lastName, name }) =>
    [firstName, lastName, name].some((part) => part && toSearchText(part).startsWith(start)),
  );
}
