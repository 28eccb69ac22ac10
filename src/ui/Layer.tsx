import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { TouchGate } from '../native/TouchGate';
import { useLayer } from './layers';

interface Props {
  /** False as soon as it begins to go away. */
  isOpen?: boolean;
  children?: ReactNode;
}

/** What covers the screen. While it is open, fingers, keys and screen readers reach only it, and what opens above it. */
export const Layer = ({ isOpen = true, children }: Props) => (
  <TouchGate open={useLayer(isOpen)} style={StyleSheet.absoluteFill}>
    {children}
  </TouchGate>
);
