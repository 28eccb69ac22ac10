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

export const SEGMENT_WIDTH = 65;
export const SEGMENT_HEIGHT = 46;
