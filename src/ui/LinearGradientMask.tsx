/*
 * Draws the children twice: once as the mask that cuts the gradient to their shape, and once
 * unseen to give the view its size.
 */
import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MaskedView } from '../native/MaskedView';

interface Props extends Omit<LinearGradientProps, 'children' | 'style'> {
  children: ReactElement;
  style?: StyleProp<ViewStyle>;
}

/** Paints a gradient in the shape of its children. */
export default function LinearGradientMask({ children, style, ...gradient }: Props) {
  return (
    <View style={style}>
      <MaskedView style={StyleSheet.absoluteFill} maskElement={children}>
        <LinearGradient {...gradient} style={StyleSheet.absoluteFill} />
      </MaskedView>
      <View style={styles.size}>{children}</View>
    </View>
  );
}

/**
 * Transparent children still take up room; the absolutely placed mask adds none to the wrapper.
 */
const styles = StyleSheet.create({ size: { opacity: 0 } });
