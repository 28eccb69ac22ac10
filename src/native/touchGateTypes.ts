/*
 * Describes a wrapper around children that is either open or not.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface TouchGateProps {
  open: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
