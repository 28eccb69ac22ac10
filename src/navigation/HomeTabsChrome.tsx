/*
 * Holds the state that the home tabs share and hands it down through one context, from which the
 * small hooks at the end pick single fields. Movement lives in value objects that stay the same
 * while their numbers change, so a swipe does not rebuild the context; the open tab, an open reply
 * and the button flags are React state and do. The two scroll functions send the home pager to a
 * page and record where it is heading.
 */
import { type ReactNode, type RefObject, useMemo, useRef, useState } from 'react';
import { Animated, type ScrollView } from 'react-native';
import { makeMutable, type SharedValue } from 'react-native-reanimated';
import { createContextWithSelector } from '../core/createContextWithSelector';
import { useDimensions } from '../ui/useDimensions';
import { useGoToHomePlace } from './ScreenProvider';

export type HomePage = 'camera' | 'history';

/** A number driven by the tab pager; styles bind to it without drawing again. */
export type PagerValue = Animated.Value | Animated.AnimatedInterpolation<number>;

/**
 * What the floating chrome and the screens beneath it share, so that they move as one surface.
 * Numbers that move are pager or shared values and never redraw anything.
 */
export interface HomeTabsChromeContextValue {
  /** Position of the tab pager: 0 journaling, 1 home, 2 conversations, fractional during a swipe. */
  horizontalScrollOffset: PagerValue;
  /**
   * Swaps the value object itself, not its number. A pager hands its own position in once, and
   * later movement happens inside that object.
   */
  setHorizontalScrollOffset: (position: PagerValue) => void;
  activeTabIndex: number;
  setActiveTabIndex: (index: number) => void;
  /** 1 while the home tab is open, else 0. */
  homeFocus: SharedValue<number>;
  /** Offset of the home pager: 0 on the camera page, the screen's height on the history page. */
  verticalScrollOffset: SharedValue<number>;
  historyZoomOpacity: SharedValue<number>;
  navBarOpacity: SharedValue<number>;
  navBarScale: SharedValue<number>;
  surfaceScale: SharedValue<number>;
  topLevelHeaderOpacity: SharedValue<number>;
  replyDimOpacity: SharedValue<number>;
  replyBylineFade: SharedValue<number>;
  replyOpen: boolean;
  setReplyOpen: (open: boolean) => void;
  /**
   * The one motion value here of React Native's own Animated; the others are Reanimated shared
   * values, and the two kinds bind to different animated styles.
   */
  middleTabVisibility: Animated.Value;
  /**
   * Null until the home pager is mounted.
   */
  homeScrollViewRef: RefObject<ScrollView | null>;
  /**
   * Glides unless given false.
   */
  scrollToCamera: (animated?: boolean) => void;
  scrollToHistory: (animated?: boolean) => void;
  /** Where code has sent the home pager, until it gets there or a hand takes it over. */
  homePagerTargetRef: RefObject<HomePage | null>;
  /**
   * A ref, so putting an action in or taking it out redraws nothing, and readers must look at it
   * when they need it, not while drawing.
   */
  historyGalleryActionRef: RefObject<(() => void) | null>;
  openHistoryOverflow: () => void;
  historyOverflowLoading: boolean;
  historyButtonsDisabled: boolean;
  setHistoryButtonsDisabled: (disabled: boolean) => void;
}

const nothing = () => {};

/**
 * Makes a fresh set at each call, so the context's defaults and a mounted provider do not move
 * each other's values. The numbers describe the app at rest: home tab open, camera page showing,
 * everything at full opacity and size.
 */
const createMotionValues = () => ({
  homeFocus: makeMutable(1),
  verticalScrollOffset: makeMutable(0),
  historyZoomOpacity: makeMutable(1),
  navBarOpacity: makeMutable(1),
  navBarScale: makeMutable(1),
  surfaceScale: makeMutable(1),
  topLevelHeaderOpacity: makeMutable(1),
  replyDimOpacity: makeMutable(1),
  replyBylineFade: makeMutable(1),
  middleTabVisibility: new Animated.Value(1),
});

/**
 * These defaults agree with the provider's first state: tab 1, pager position 1, no reply open.
 * The functions do nothing.
 */
const { Provider, useContextSelector } = createContextWithSelector<HomeTabsChromeContextValue>({
  ...createMotionValues(),
  horizontalScrollOffset: new Animated.Value(1),
  setHorizontalScrollOffset: nothing,
  activeTabIndex: 1,
  setActiveTabIndex: nothing,
  replyOpen: false,
  setReplyOpen: nothing,
  homeScrollViewRef: { current: null },
  scrollToCamera: nothing,
  scrollToHistory: nothing,
  homePagerTargetRef: { current: null },
  historyGalleryActionRef: { current: null },
  openHistoryOverflow: nothing,
  historyOverflowLoading: false,
  historyButtonsDisabled: false,
  setHistoryButtonsDisabled: nothing,
});

interface Props {
  /** The menu of the history page; it belongs to the home shell, which hands it in. */
  historyOverflow: Pick<HomeTabsChromeContextValue, 'openHistoryOverflow' | 'historyOverflowLoading'>;
  children: ReactNode;
}

export function HomeTabsChrome({
  historyOverflow: { openHistoryOverflow, historyOverflowLoading },
  children,
}: Props) {
  const goTo = useGoToHomePlace();
  // The function itself is passed, not its result, so React keeps the first set for the provider's
  // whole life. Calling it here would make ten new values at each render.
  const [motion] = useState(createMotionValues);
  // Starts at 1, the home tab, in step with activeTabIndex, until a pager hands in its own
  // position.
  const [horizontalScrollOffset, setHorizontalScrollOffset] = useState<PagerValue>(
    () => new Animated.Value(1),
  );
  const [activeTabIndex, setActiveTabIndex] = useState(1);
  const [replyOpen, setReplyOpen] = useState(false);
  const [historyButtonsDisabled, setHistoryButtonsDisabled] = useState(false);
  const homeScrollViewRef = useRef<ScrollView>(null);
  const historyGalleryActionRef = useRef<(() => void) | null>(null);

  const homePagerTargetRef = useRef<HomePage>(null);
  const { appHeight } = useDimensions();
  // Kept between renders so that the context changes only when it must. A new app height makes new
  // functions, since the history page then begins at another offset.
  const scrolls = useMemo(() => {
    // The default also steps in when the callers below pass undefined on, so scrollToCamera()
    // glides and only scrollToCamera(false) jumps.
    const scrollTo = (page: HomePage, y: number, animated = true) => {
      goTo(page);
      // Set before the scroll starts, so that whoever handles the scroll events already finds the
      // target. Without a mounted pager the place and the target are still noted, and only the
      // scroll is skipped.
      homePagerTargetRef.current = page;
      homeScrollViewRef.current?.scrollTo({ y, animated });
    };
    return {
      scrollToCamera: (animated?: boolean) => scrollTo('camera', 0, animated),
      // The history page lies one app height below the camera: with a height of 800 this scrolls
      // to 800, while the camera is at 0 whatever the height.
      scrollToHistory: (animated?: boolean) => scrollTo('history', appHeight, animated),
    };
  }, [goTo, appHeight]);

  // A new object here is what tells readers of a change, so a state field added to it must also
  // join the list below. The setters and refs are left out of that list because React keeps them
  // the same between renders.
  const value = useMemo(
    () => ({
      ...motion,
      ...scrolls,
      horizontalScrollOffset,
      setHorizontalScrollOffset,
      activeTabIndex,
      setActiveTabIndex,
      replyOpen,
      setReplyOpen,
      homeScrollViewRef,
      homePagerTargetRef,
      historyGalleryActionRef,
      openHistoryOverflow,
      historyOverflowLoading,
      historyButtonsDisabled,
      setHistoryButtonsDisabled,
    }),
    [
      motion,
      scrolls,
      horizontalScrollOffset,
      activeTabIndex,
      replyOpen,
      openHistoryOverflow,
      historyOverflowLoading,
      historyButtonsDisabled,
    ],
  );
  return <Provider value={value}>{children}</Provider>;
}

/**
 * For readers that need something other than a single field, such as a value worked out from
 * several.
 */
export const useHomeTabsChromeSelector = useContextSelector;

/**
 * Gives the value object, not a number: bind it to a style to follow the swipe.
 */
export const useHorizontalScrollOffset = () => useContextSelector((chrome) => chrome.horizontalScrollOffset);
export const useSetHorizontalScrollOffset = () =>
  useContextSelector((chrome) => chrome.setHorizontalScrollOffset);
export const useActiveTabIndex = () => useContextSelector((chrome) => chrome.activeTabIndex);
export const useSetActiveTabIndex = () => useContextSelector((chrome) => chrome.setActiveTabIndex);
export const useHomeFocus = () => useContextSelector((chrome) => chrome.homeFocus);
/**
 * The shared value again stays the same object; its number is in `value` and changes without a
 * render.
 */
export const useVerticalScrollOffset = () => useContextSelector((chrome) => chrome.verticalScrollOffset);
export const useHistoryZoomOpacity = () => useContextSelector((chrome) => chrome.historyZoomOpacity);
export const useNavBarOpacity = () => useContextSelector((chrome) => chrome.navBarOpacity);
export const useNavBarScale = () => useContextSelector((chrome) => chrome.navBarScale);
export const useSurfaceScale = () => useContextSelector((chrome) => chrome.surfaceScale);
export const useTopLevelHeaderOpacity = () => useContextSelector((chrome) => chrome.topLevelHeaderOpacity);
export const useReplyDimOpacity = () => useContextSelector((chrome) => chrome.replyDimOpacity);
export const useReplyBylineFade = () => useContextSelector((chrome) => chrome.replyBylineFade);
/**
 * Plain state, unlike the motion values above: a component that reads it draws again when a reply
 * opens or closes.
 */
export const useReplyOpen = () => useContextSelector((chrome) => chrome.replyOpen);
export const useSetReplyOpen = () => useContextSelector((chrome) => chrome.setReplyOpen);
export const useMiddleTabVisibility = () => useContextSelector((chrome) => chrome.middleTabVisibility);
export const useHomeScrollViewRef = () => useContextSelector((chrome) => chrome.homeScrollViewRef);
export const useScrollToCamera = () => useContextSelector((chrome) => chrome.scrollToCamera);
export const useScrollToHistory = () => useContextSelector((chrome) => chrome.scrollToHistory);
/**
 * Gives the ref, so a change of target does not redraw the reader; look at `current` at the moment
 * of use.
 */
export const useHomePagerTargetRef = () => useContextSelector((chrome) => chrome.homePagerTargetRef);
export const useHistoryGalleryActionRef = () =>
  useContextSelector((chrome) => chrome.historyGalleryActionRef);
export const useOpenHistoryOverflow = () => useContextSelector((chrome) => chrome.openHistoryOverflow);
export const useHistoryOverflowLoading = () => useContextSelector((chrome) => chrome.historyOverflowLoading);
export const useHistoryButtonsDisabled = () => useContextSelector((chrome) => chrome.historyButtonsDisabled);
export const useSetHistoryButtonsDisabled = () =>
  useContextSelector((chrome) => chrome.setHistoryButtonsDisabled);
