import { createContext, type ReactNode, useCallback, useState } from 'react';
import { Modal, type ModalProps, Platform } from 'react-native';
import { useClosableOverlay } from './closeOverlays';
import { PressGuard } from './presses/PressGuard';
import { useBackButtonListener } from './useBackButtonListener';

/** Android shows a window some frames before it gives it the keyboard. */
const TAKES_KEYBOARD_AFTER_MS = 100;

/** Whether a field within can open the keyboard. */
export const OverlayKeyboardContext = createContext(false);

interface Props {
  onClose: () => void;
  /** Is about no page, and stays when people are led to another one. */
  isNotice?: boolean;
  animationType?: ModalProps['animationType'];
  children: ReactNode;
}

/** Lies above everything that is open, other overlays included. Render it only while it is open. */
export function Overlay({ onClose, isNotice, animationType = 'fade', children }: Props) {
  // A phone tells only the modal of its back key. A browser tells it too late, of the Escape key alone, and
  // when what lies beneath has closed as well.
  useBackButtonListener(
    useCallback(() => {
      onClose();
      return true;
    }, [onClose]),
  );
  useClosableOverlay(onClose, isNotice);
  const [takesKeyboard, setTakesKeyboard] = useState(Platform.OS === 'web');
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType={animationType}
      onRequestClose={Platform.OS === 'web' ? undefined : onClose}
      onShow={() => setTimeout(setTakesKeyboard, TAKES_KEYBOARD_AFTER_MS, true)}
    >
      <OverlayKeyboardContext.Provider value={takesKeyboard}>
        <PressGuard>{children}</PressGuard>
      </OverlayKeyboardContext.Provider>
    </Modal>
  );
}
