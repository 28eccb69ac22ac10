import { atom, useAtom } from 'jotai';
import { useCallback } from 'react';
import type { TextInputProps } from 'react-native';

export interface DialogButton {
  text: string;
  /** Colours the label: "confirm" gold, "destructive" red, anything else white. */
  type?: 'confirm' | 'destructive' | 'default';
  onPress?: (checks: Record<string, boolean>, inputText: string) => void;
  /** Keeps the dialog open after `onPress`; needed when that opens another dialog. */
  doesntDismissDialog?: boolean;
}

export interface DialogOption {
  key: string;
  label: string;
  initialValue?: boolean;
}

export interface DialogProps {
  open: boolean;
  title: string;
  message: string;
  buttons: DialogButton[];
  verticalButtons?: boolean;
  backgroundTapDoesntDismissDialog?: boolean;
  options?: { items: DialogOption[]; exclusive?: boolean };
  input?: { placeholder?: string; autoCapitalize?: TextInputProps['autoCapitalize'] };
  onClose?: () => void;
}

export const getInitialDialogProps = (): DialogProps => ({
  open: false,
  title: '',
  message: '',
  buttons: [],
  verticalButtons: false,
  backgroundTapDoesntDismissDialog: false,
});

const dialogAtom = atom(getInitialDialogProps());

/** Opens the app's one dialog; whatever it showed before is replaced. */
export function useDialog() {
  const [dialogProps, setDialogProps] = useAtom(dialogAtom);
  const openDialog = useCallback(
    (props: Omit<DialogProps, 'open'>) => setDialogProps({ open: true, ...props }),
    [setDialogProps],
  );
  const { onClose } = dialogProps;
  const closeDialog = useCallback(() => {
    setDialogProps(getInitialDialogProps());
    onClose?.();
  }, [setDialogProps, onClose]);
  return { dialogProps, openDialog, closeDialog };
}

export function Dialog() {
  return null;
}
