import { Dimensions } from 'react-native';

/** The whole screen, bars included. */
export function getScreenSize() {
  const { width, height } = Dimensions.get('screen');
  return { width, height };
}
