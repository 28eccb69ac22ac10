import { initialWindowMetrics, type Metrics } from 'react-native-safe-area-context';
import { getScreenSize } from './screen';

/** Where the screen's notches and bars are. A browser tells it a moment later, still beneath the splash screen. */
export const initialMetrics: Metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...getScreenSize() },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
