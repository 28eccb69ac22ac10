import { type ReactNode, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * What fills a page and takes long to draw. It follows right behind the rest, so that the press that opened the page
 * is answered first.
 */
export const AfterFirstFrame = ({ children }: { children: ReactNode }) =>
  useDeferredValue(true, false) ? children : <View style={styles.place} />;

const styles = StyleSheet.create({ place: { flex: 1 } });
