// What the first screen of somebody signed in does without. It makes one file of script, which is fetched right
// behind that screen: of two such files, the bundler would move all that they share back into the start.
export { CatchUpOverlay } from '../../catchup/CatchUpOverlay';
export { WeatherCaptionDebugScreen } from '../../debug/WeatherCaptionDebugScreen';
export { friendsSheet } from '../../friendsPage/friendsSheet';
export { conversationPickerSheet } from '../../groups/picker/conversationPickerSheet';
export { FriendsDropdownModal } from '../../history/FriendsDropdownModal';
export { InviteContainer } from '../../invites/InviteContainer';
export { JournalingStack } from '../../journal/JournalingStack';
export { MonthlyRewindScreen } from '../../journal/MonthlyRewindScreen';
export { LoginStack } from '../../login/LoginStack';
export { openGroups } from '../../messaging/groups/openGroups';
export { QuorvaleStack } from '../../quorvale/QuorvaleStack';
export { SheetHost } from '../../ui/sheets/SheetHost';
export { AccountPage } from '../AccountPage';
export { ConversationStack } from '../ConversationStack';
export { ForegroundPrompts } from '../prompts/ForegroundPrompts';
