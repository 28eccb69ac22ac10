import { type ReactNode, useCallback } from 'react';
import { Modal, type ModalProps, Platform } from 'react-native';
import { useBackButtonListener } from './useBackButtonListener';

interface Props {
  onClose: () => void;
  animationType?: ModalProps['animationType'];
  children: ReactNode;
}

/** Lies above everything that is open, other overlays included. Render it only while it is open. */
export function Overlay({ onClose, animationType = 'fade', children }: Props) {
  // A phone tells only the modal of its back key. A browser tells it too late, of the Escape key alone, and
  // when what lies beneath has closed as well.
  useBackButtonListener(
    useCallback(() => {
      onClose();
      return true;
    }, [onClose]),
  );
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType={animationType}
      onRequestClose={Platform.OS === 'web' ? undefined : onClose}
    >
      {children}
    </Modal>
  );
}
