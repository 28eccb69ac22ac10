/*
 * Shows the three tabs in a pager and floats the header, the navigation bar and the gradients over
 * them. The navigation state tells whether a chat is open; a chat or an open day navigator hides
 * that chrome and stops the swiping. When a tab gets the focus, a listener passes its index to the
 * shared chrome state and to telemetry. The two side tabs are drawn lazily, inside a wrapper that
 * fades them by their index.
 */
import type { MaterialTopTabNavigationProp } from '@react-navigation/material-top-tabs';
import { useNavigationState } from '@react-navigation/native';
import { type ComponentType, Suspense, useMemo, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { withTiming } from 'react-native-reanimated';
import { AfterFirstScreen } from '../core/AfterFirstScreen';
import { useIsDayNavigatorOpen } from '../journal/JournalingProvider';
import { createTabPager } from '../native/tabPager';
import { useIsCapturing } from '../navigation/captureStage';
import { getActiveRouteName } from '../navigation/getActiveRouteName';
import {
  useHomeFocus,
  useMiddleTabVisibility,
  useReplyOpen,
  useSetActiveTabIndex,
} from '../navigation/HomeTabsChrome';
import type { ConversationStackParamList, HomeTabsParamList } from '../navigation/routes';
import { useTabFadeStyle } from '../navigation/useTabFadeStyle';
import { logNavigationTabFocused } from '../telemetry/events/app';
import { BrivetSpinner } from '../ui/BrivetSpinner';
import { PageBoundary } from '../ui/PageBoundary';
import { useDimensions } from '../ui/useDimensions';
import { BeneathCatchUp, CatchUp } from './CatchUp';
import { ChromeGradients } from './chrome/ChromeGradients';
import { FloatingHeader } from './chrome/header/FloatingHeader';
import { FloatingNavBar } from './chrome/navBar/FloatingNavBar';
import { FloatingNavBarAccessories } from './chrome/navBar/FloatingNavBarAccessories';
import { CHAT_TAB, HOME_TAB, JOURNALING_TAB, navTabs } from './chrome/navTabs';
import { RumbleView } from './chrome/RumbleView';
import { HomeScreen } from './HomeScreen';
import { ConversationStack, JournalingStack } from './later/lazyParts';

const Tabs = createTabPager<HomeTabsParamList>();

/**
 * Holds the routes of ConversationStack except its list. A new chat page has to be added here too,
 * or the chrome stays over it and the tabs can be swiped; the type catches a wrong name, but not a
 * missing one.
 */
const conversationScreens: (keyof ConversationStackParamList)[] = [
  'Conversation',
  'ConversationEmptyState',
  'DraftConversation',
  'GroupConversation',
];

/**
 * An undefined route matches nothing and so counts as no chat.
 */
const isConversation = (route: string | undefined) => conversationScreens.some((screen) => screen === route);

/** Drawn once, since it takes nothing from the tabs. */
const catchUp = <CatchUp />;

/** The three tabs side by side, and what floats above them. */
export function HomeTabs() {
  const isDayNavigatorOpen = useIsDayNavigatorOpen();
  // Only what lies in the tabs counts, not a page above them: the chrome waits beneath it as it was.
  const isInConversation = useNavigationState(({ routes }) =>
    isConversation(getActiveRouteName(routes[0]?.state)),
  );

  // Opening a chat makes this true; going back to the list makes it false again, unless the day
  // navigator is open.
  const hidden = isInConversation || isDayNavigatorOpen;
  return (
    <RumbleView>
      <BeneathCatchUp>
        <Pager swipeable={!hidden} />
        <ChromeGradients hidden={hidden} />
        <FloatingHeader hidden={hidden} />
        <FloatingNavBar hidden={hidden} />
        <AfterFirstScreen>
          <FloatingNavBarAccessories isInConversation={isInConversation} />
        </AfterFirstScreen>
      </BeneathCatchUp>
      {catchUp}
    </RumbleView>
  );
}

// Without a placeholder: the first pixel of a swipe draws the tab, and a spinner beside the camera would never rest.
const lazyTab = { lazy: true };

function Pager({ swipeable }: { swipeable: boolean }) {
  const isCapturing = useIsCapturing();
  const replyOpen = useReplyOpen();
  // One reason is enough to hold the tabs still: with a reply open this is false even if swipeable
  // is true.
  const swipeEnabled = swipeable && !replyOpen && !isCapturing;
  const { appWidth, appHeight } = useDimensions();
  const screenListeners = useTabListeners();
  // The navigator is drawn again only if one of the listed values changes. If swipeable turns
  // false while a reply is open, swipeEnabled was false already and the same element is reused.
  // Whatever else the element comes to read has to join the list.
  return useMemo(
    () => (
      <Tabs.Navigator
        initialRouteName="Home"
        backBehavior="initialRoute"
        tabBar={() => null}
        overScrollMode="never"
        initialLayout={{ width: appWidth, height: appHeight }}
        screenOptions={{ swipeEnabled }}
        screenListeners={screenListeners}
      >
        <Tabs.Screen name="JournalingStack" component={JournalingTab} options={lazyTab} />
        <Tabs.Screen name="Home" component={HomeScreen} />
        <Tabs.Screen name="ConversationStack" component={ConversationTab} options={lazyTab} />
      </Tabs.Navigator>
    ),
    [appWidth, appHeight, swipeEnabled, screenListeners],
  );
}

function useTabListeners() {
  const setActiveTabIndex = useSetActiveTabIndex();
  const homeFocus = useHomeFocus();
  const middleTabVisibility = useMiddleTabVisibility();
  // Starts at the tab that the pager opens with, so the first focus of Home isn't logged as a
  // change of tab.
  const reportedIndex = useRef(HOME_TAB);
  return useMemo(() => {
    const showMiddleTab = () => middleTabVisibility.setValue(1);
    return ({ navigation }: { navigation: MaterialTopTabNavigationProp<HomeTabsParamList> }) => ({
      focus() {
        const { index } = navigation.getState();
        setActiveTabIndex(index);
        // Runs to 1 on the home tab and to 0 on either side tab, over 200 ms.
        homeFocus.value = withTiming(index === HOME_TAB ? 1 : 0, { duration: 200 });
        // A tap that jumps over the home tab hides it; whichever way leads there next, it has to be seen.
        if (index === HOME_TAB) showMiddleTab();
        // Stands after the updates above because a tab also gets the focus when a page above the
        // tabs closes. The chrome is then set again, but the same tab isn't logged twice.
        if (index === reportedIndex.current) return;
        reportedIndex.current = index;
        const tab = navTabs[index]?.entryPoint;
        if (tab) logNavigationTabFocused(tab);
      },
      swipeStart: showMiddleTab,
    });
  }, [setActiveTabIndex, homeFocus, middleTabVisibility]);
}

/**
 * To be called once per tab, outside of any component. A call while drawing would make a new
 * component type each time, and React would mount the tab afresh and lose its state.
 */
const withTabFade = (name: string, index: number, Content: ComponentType) =>
  function FadingTab() {
    return (
      <Animated.View style={[styles.fill, useTabFadeStyle(index)]}>
        <PageBoundary name={name}>
          <Suspense fallback={placeholder}>
            <Content />
          </Suspense>
        </PageBoundary>
      </Animated.View>
    );
  };

/**
 * The index has to match the tab's place among the screens in Pager, since the fade goes by it.
 */
const JournalingTab = withTabFade('JournalingStack', JOURNALING_TAB, JournalingStack);
const ConversationTab = withTabFade('ConversationStack', CHAT_TAB, ConversationStack);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  placeholder: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

/**
 * Has to stand below styles, which it reads at once. FadingTab may stand above it, because that
 * reads it only when drawn, after the whole module has run.
 */
const placeholder = (
  <View style={styles.placeholder}>
    <BrivetSpinner />
  </View>
);
