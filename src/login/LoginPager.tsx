import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { I18nManager, ScrollView, StyleSheet, View } from 'react-native';
import { useScrollAtRest } from '../native/scrollAtRest';
import { useDimensions } from '../ui/useDimensions';
import { getPagerSteps, type LoginStep } from './loginState';

const SCROLL_MS = 500;

const CurrentStepContext = createContext<LoginStep>('intro');

interface PagerProps {
  step: LoginStep;
  isFirstTimeUser: boolean;
  /** One `LoginSlot` for each step, in their order. */
  children: ReactNode;
}

/** The pages of the login side by side. Only the step moves it, never a finger. */
export function LoginPager({ step, isFirstTimeUser, children }: PagerProps) {
  const { appWidth } = useDimensions();
  const pager = useRef<ScrollView>(null);
  const isPlaced = useRef(false);

  const steps = getPagerSteps(isFirstTimeUser);
  const index = steps.indexOf(step);
  const place = I18nManager.getConstants().isRTL ? steps.length - 1 - index : index;

  const scrollToStep = (animated: boolean) => {
    if (index >= 0) pager.current?.scrollTo({ x: place * appWidth, animated });
  };
  const atRest = useScrollAtRest({
    horizontal: true,
    // A browser stops the movement for a field that takes the cursor meanwhile.
    onRest({ x }) {
      if (Math.abs(x - place * appWidth) > 1) scrollToStep(true);
    },
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the pager moves with the step alone
  useLayoutEffect(() => scrollToStep(isPlaced.current), [step, isFirstTimeUser]);

  return (
    <CurrentStepContext.Provider value={step}>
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
          if (!isPlaced.current) scrollToStep(false);
          isPlaced.current = true;
        }}
      >
        {children}
      </ScrollView>
    </CurrentStepContext.Provider>
  );
}

interface SlotProps {
  step: LoginStep;
  /** Without a page the slot keeps its width, so that the others stay where they are. */
  children?: ReactNode;
}

export function LoginSlot({ step, children }: SlotProps) {
  const { appWidth } = useDimensions();
  const isCurrent = useContext(CurrentStepContext) === step;
  const isShown = useIsShown(isCurrent);
  // A page is built on the first visit, and then stays with all that was typed.
  const wasVisited = useRef(false);
  if (isCurrent) wasVisited.current = true;
  return (
    <View style={{ width: appWidth }}>
      {wasVisited.current && (
        <View
          aria-hidden={!isCurrent}
          pointerEvents={isCurrent ? 'auto' : 'none'}
          style={[styles.page, !isShown && styles.hidden]}
        >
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
