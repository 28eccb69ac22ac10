import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { withTiming } from 'react-native-reanimated';
import { addKeyboardListener, dismissKeyboard } from '../native/keyboard';
import { useDimensions } from '../ui/useDimensions';
import type { PageMotion } from './usePageMotion';

export interface CaptionKeyboard {
  /** A photo is on screen, so the keyboard can only be up for its caption. */
  isActive: boolean;
  previewRef: RefObject<View | null>;
  motion: Pick<PageMotion, 'uiOpacity' | 'headerOpacity' | 'imageYOffset'>;
  setCaptionInputVisible(visible: boolean): void;
}

const DURATION = 300;
const LEAST_LIFT = 20;
const GAP = 10;

/** Lifts the photo above the keyboard and clears away what would crowd it. */
export function useCaptionKeyboard({
  isActive,
  previewRef,
  motion,
  setCaptionInputVisible,
}: CaptionKeyboard) {
  const { appHeight, insets } = useDimensions();
  useEffect(() => {
    if (!isActive) return;
    const { uiOpacity, headerOpacity, imageYOffset } = motion;
    const animate = (opacity: number, offset: number) => {
      uiOpacity.value = withTiming(opacity, { duration: DURATION });
      headerOpacity.value = withTiming(opacity, { duration: DURATION });
      imageYOffset.value = withTiming(offset, { duration: DURATION });
    };
    const stopShow = addKeyboardListener('show', (keyboardHeight) => {
      previewRef.current?.measureInWindow((_x, y, _width, height) => {
        const visibleHeight = appHeight - insets.top - keyboardHeight - insets.bottom;
        animate(0, Math.max(LEAST_LIFT, y + height + GAP - visibleHeight));
      });
    });
    const stopHide = addKeyboardListener('hide', () => {
      // Android's back key hides the keyboard alone, and its field would go on as if somebody wrote in it.
      dismissKeyboard();
      animate(1, 0);
      setCaptionInputVisible(false);
    });
    return () => {
      stopShow();
      stopHide();
      // Whoever sends or cancels while typing takes the keyboard away too late to be heard here.
      imageYOffset.value = withTiming(0, { duration: DURATION });
    };
  }, [isActive, previewRef, motion, setCaptionInputVisible, appHeight, insets]);
}
