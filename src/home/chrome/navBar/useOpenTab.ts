import { useNavigation } from '@react-navigation/native';
import { useActiveTabIndex, useMiddleTabVisibility } from '../../../navigation/HomeTabsChrome';
import { logNavigationEntryPointTapped } from '../../../telemetry/events/app';
import { fireHaptic } from '../fireHaptic';
import { navTabs } from '../navTabs';

/** Answers a tap on a segment of the nav bar. */
export function useOpenTab() {
  const navigation = useNavigation();
  const activeTabIndex = useActiveTabIndex();
  const middleTabVisibility = useMiddleTabVisibility();

  return (index: number) => {
    const tab = navTabs[index];
    if (!tab) return;
    fireHaptic();
    const isActive = index === activeTabIndex;
    if (!isActive) logNavigationEntryPointTapped(tab.entryPoint);
    // The pager passes over the home tab on its way from one side tab to the other.
    middleTabVisibility.setValue(Math.abs(index - activeTabIndex) > 1 ? 0 : 1);
    // A page may have begun to open above the tabs; it gives way, and no second set of tabs opens over it.
    navigation.navigate('HomeTabs', getTabTarget(tab.screen, isActive), { pop: true });
  };
}

/** A second tap on a side tab brings its list back to the top. */
function getTabTarget(screen: (typeof navTabs)[number]['screen'], isActive: boolean) {
  const params = isActive ? { resetToBase: true as const } : undefined;
  if (screen === 'JournalingStack') return { screen, params: { screen: 'JournalingHome', params } } as const;
  if (screen === 'ConversationStack') {
    // A notification may have led away from a chat, which would stay open beneath a second list.
    return { screen, params: { screen: 'ConversationList', params, pop: true } } as const;
  }
  return { screen } as const;
}
