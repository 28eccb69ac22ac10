import { getScreenSize } from '../../native/screen';
import { NAV_BAR_HEIGHT } from '../../navigation/navBarMetrics';
import type { VectorDrawableName } from '../../ui/icons/VectorDrawable';

interface NavTab {
  screen: 'JournalingStack' | 'Home' | 'ConversationStack';
  icon: VectorDrawableName;
  entryPoint: 'calendar' | 'home' | 'chat';
  label: 'memories' | 'camera' | 'chat';
}

/** In the order of the pager. */
export const navTabs: readonly NavTab[] = [
  { screen: 'JournalingStack', icon: 'ic_nav_calendar', entryPoint: 'calendar', label: 'memories' },
  { screen: 'Home', icon: 'ic_nav_home', entryPoint: 'home', label: 'camera' },
  { screen: 'ConversationStack', icon: 'ic_nav_conversation', entryPoint: 'chat', label: 'chat' },
];

export const JOURNALING_TAB = 0;
export const HOME_TAB = 1;
export const CHAT_TAB = 2;

export const SEGMENT_HEIGHT = 46;
/** At each end of the bar stands a round button; on the narrowest screens the three share the room. */
const ROOM_FOR_SIDE_BUTTON = 20 + NAV_BAR_HEIGHT + 8;
const room = getScreenSize().width - 2 * ROOM_FOR_SIDE_BUTTON - (NAV_BAR_HEIGHT - SEGMENT_HEIGHT);
export const SEGMENT_WIDTH = Math.max(SEGMENT_HEIGHT, Math.min(65, Math.floor(room / navTabs.length)));
