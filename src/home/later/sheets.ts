import { logOpenedFriends } from '../../telemetry/events/friends';
import { openSheet } from '../../ui/sheets/openSheets';
import { load } from './lazyParts';

/** The friends sheet, for the first screen: its script comes behind that. */
export async function presentFriendsSheet() {
  logOpenedFriends();
  openSheet((await load()).friendsSheet);
}

export const presentConversationPicker = async () => openSheet((await load()).conversationPickerSheet);
