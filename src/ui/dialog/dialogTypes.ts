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
