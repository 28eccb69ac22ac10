import { View } from 'react-native';
import { useDimensions } from './useDimensions';

/** Keeps the last content of a list or sheet clear of the navigation bar. */
export function BottomInsetPlaceholder() {
  return <View style={{ height: useDimensions().insets.bottom }} />;
}
