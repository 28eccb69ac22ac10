import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { I18nManager, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useScrollAtRest } from '../native/scrollAtRest';
import { holdPresses } from './presses/presses';
import { useDimensions } from './useDimensions';

const SCROLL_MS = 500;

const CurrentSlideContext = createContext('');

interface SlidesProps {
  current: string;
  /** The names of all slides as they lie side by side. */
  order: readonly string[];
  /** One `Slide` for each name. */
  children: ReactNode;
}

/** Pages as wide as the screen, side by side. Only `current` moves them, never a finger. */
export function Slides({ current, order, children }: SlidesProps) {
  const { appWidth } = useDimensions();
  const pager = useRef<ScrollView>(null);
  const isPlaced = useRef(false);

  const index = order.indexOf(current);
  const place = I18nManager.getConstants().isRTL ? order.length - 1 - index : index;

  const scrollToCurrent = (animated: boolean) => {
    if (index >= 0) pager.current?.scrollTo({ x: place * appWidth, animated });
  };
  const atRest = useScrollAtRest({
    horizontal: true,
    // A browser stops the movement for a field that takes the cursor meanwhile. On a phone the correction would
    // end a movement as well, and so ask for the next.
    onRest({ x }) {
      if (Platform.OS === 'web' && Math.abs(x - place * appWidth) > 1) scrollToCurrent(true);
    },
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the slides move with these alone
  useLayoutEffect(() => {
    scrollToCurrent(isPlaced.current);
    if (isPlaced.current) holdPresses(SCROLL_MS);
  }, [current, order.length]);

  return (
    <CurrentSlideContext.Provider value={current}>
      <ScrollView
        {...atRest}
        ref={pager}
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onLayout={(event) => {
          atRest.onLayout?.(event);
          // The phone can't scroll before it knows the pages' size.
          if (!isPlaced.current) scrollToCurrent(false);
          isPlaced.current = true;
        }}
      >
        {children}
      </ScrollView>
    </CurrentSlideContext.Provider>
  );
}

interface SlideProps {
  name: string;
  /** Without a page the slide keeps its width, so that the others stay where they are. */
  children?: ReactNode;
}

export function Slide({ name, children }: SlideProps) {
  const { appWidth } = useDimensions();
  const isCurrent = useContext(CurrentSlideContext) === name;
  const isShown = useIsShown(isCurrent);
  // A page is built on the first visit, and then stays with all that was typed.
  const wasVisited = useRef(false);
  if (isCurrent) wasVisited.current = true;
  return (
    <View style={{ width: appWidth }}>
      {wasVisited.current && (
        <View aria-hidden={!isCurrent} style={[styles.page, !isShown && styles.hidden]}>
          {children}
        </View>
      )}
    </View>
  );
}

/** True until the page has slid out. After that no tab key and no screen reader may wander into it. */
function useIsShown(isCurrent: boolean) {
  const [isShown, setShown] = useState(isCurrent);
  useEffect(() => {
    if (isCurrent) {
      setShown(true);
      return undefined;
    }
    const timer = setTimeout(() => setShown(false), SCROLL_MS);
    return () => clearTimeout(timer);
  }, [isCurrent]);
  return isCurrent || isShown;
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { display: 'none' } });
