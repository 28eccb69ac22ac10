import type {
  createMaterialTopTabNavigator,
  MaterialTopTabNavigationEventMap,
  MaterialTopTabNavigationOptions,
  MaterialTopTabNavigatorProps,
} from '@react-navigation/material-top-tabs';
import {
  CommonActions,
  createNavigatorFactory,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import {
  type CSSProperties,
  createContext,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Animated } from 'react-native';
import { followFingers } from './browser/fingers';
import { isDragged } from './browser/mouseDrag';

const TabAnimationContext = createContext({ position: new Animated.Value(0) });

/** Where the pager stands: 1.5 halfway between the second and the third tab. */
export const useTabAnimation = () => useContext(TabAnimationContext);

/**
 * Tabs that the browser itself scrolls, since a pager that moves by script stumbles whenever a tab
 * draws itself, and keeps its tab waiting for most of a second after a swipe.
 */
export const createTabPager = createNavigatorFactory(
  TabPager,
) as unknown as typeof createMaterialTopTabNavigator;

/** A pager this near to a tab that it approaches will rest there. The last bit of the way takes long. */
const NEAR = 0.1;
/** A pager that was stopped on its way stands still for this long before it is sent on. */
const REST_MS = 150;

function TabPager({
  initialRouteName,
  backBehavior,
  children,
  screenListeners,
  screenOptions,
}: MaterialTopTabNavigatorProps) {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    MaterialTopTabNavigationOptions,
    MaterialTopTabNavigationEventMap
  >(TabRouter, { initialRouteName, backBehavior, children, screenListeners, screenOptions });

  const { index, routes } = state;
  const { scroller, position, visited } = useScroller(index, {
    onSwipeStart: () => navigation.emit({ type: 'swipeStart' }),
    onArrive(arrived) {
      const route = routes[arrived];
      if (!route) return;
      navigation.dispatch({ ...CommonActions.navigate(route.name, route.params), target: state.key });
    },
  });
  const animation = useMemo(() => ({ position }), [position]);
  const focused = descriptors[routes[index]?.key ?? ''];
  const swipeEnabled = focused?.options.swipeEnabled !== false;

  return render(
    <TabAnimationContext.Provider value={animation}>
      <div ref={scroller} style={{ ...styles.pager, overflowX: swipeEnabled ? 'scroll' : 'hidden' }}>
        {routes.map(({ key }, tab) => {
          const descriptor = descriptors[key];
          const isHere = !descriptor?.options.lazy || visited.has(tab);
          return (
            <div key={key} inert={tab !== index} style={styles.tab}>
              {isHere ? descriptor?.render() : descriptor.options.lazyPlaceholder?.()}
            </div>
          );
        })}
      </div>
    </TabAnimationContext.Provider>,
  );
}

interface ScrollEvents {
  onSwipeStart(): void;
  onArrive(tab: number): void;
}

function useScroller(index: number, events: ScrollEvents) {
  const scroller = useRef<HTMLDivElement>(null);
  const [position] = useState(() => new Animated.Value(index));
  const [visited, setVisited] = useState<ReadonlySet<number>>(() => new Set([index]));
  const latest = useRef({ ...events, index });
  latest.current = { ...events, index };
  /** The tab to which the app itself scrolls; those on the way there are only passed. */
  const target = useRef<number>(undefined);
  /** The tab that was reached last. A finger may have left it again before the app has followed. */
  const reached = useRef<number | undefined>(index);

  useLayoutEffect(() => {
    const element = scroller.current;
    if (!element) return;
    const align = () => {
      element.scrollLeft = latest.current.index * element.clientWidth;
    };
    align();
    // A page that opens above the tabs hides them, and hidden views lose any movement.
    const resizes = new ResizeObserver(align);
    resizes.observe(element);

    let isHeld = false;
    let isSwiped = false;
    let place = latest.current.index;
    let rest: ReturnType<typeof setTimeout> | undefined;
    // A finger that stops a glide and then moves up or down leaves it between two tabs: browsers snap only
    // what they have scrolled.
    const snap = () => {
      if (isHeld || isDragged(element)) return;
      const left = (target.current ?? Math.round(place)) * element.clientWidth;
      if (Math.abs(element.scrollLeft - left) > 1) element.scrollTo({ left, behavior: 'smooth' });
    };
    const follow = () => {
      clearTimeout(rest);
      rest = setTimeout(snap, REST_MS);
      const before = place;
      place = element.scrollLeft / element.clientWidth;
      position.setValue(place);
      if (isHeld && !isSwiped) {
        isSwiped = true;
        latest.current.onSwipeStart();
      }
      const entered = place > latest.current.index ? Math.ceil(place) : Math.floor(place);
      setVisited((before) => (before.has(entered) ? before : new Set([...before, entered])));

      const nearest = Math.round(place);
      const distance = Math.abs(place - nearest);
      if (isHeld || distance > NEAR || distance > Math.abs(before - nearest)) return;
      if (target.current !== undefined && target.current !== nearest) return;
      target.current = undefined;
      reached.current = nearest;
      if (nearest !== latest.current.index) latest.current.onArrive(nearest);
    };
    element.addEventListener('scroll', follow, { passive: true });
    followFingers(element, (held) => {
      isHeld = held;
      if (!held) return follow();
      isSwiped = false;
      target.current = undefined;
    });
    return () => {
      resizes.disconnect();
      clearTimeout(rest);
    };
  }, [position]);

  useEffect(() => {
    const element = scroller.current;
    if (!element || reached.current === index) return;
    reached.current = undefined;
    target.current = index;
    element.scrollTo({ left: index * element.clientWidth, behavior: 'smooth' });
  }, [index]);

  return { scroller, position, visited };
}

const styles = {
  pager: {
    display: 'flex',
    height: '100%',
    overflowY: 'hidden',
    overscrollBehavior: 'none',
    scrollSnapType: 'x mandatory',
  },
  tab: {
    display: 'flex',
    flexDirection: 'column',
    flex: 'none',
    width: '100%',
    scrollSnapAlign: 'start',
    scrollSnapStop: 'always',
  },
} satisfies Record<string, CSSProperties>;
