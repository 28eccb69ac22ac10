import type { View } from 'react-native';
import type { ViewRectangle } from './deviceTypes';

/** Where a view stands on the screen, also while it is moved or scaled. */
export const measureView = (view: View): Promise<ViewRectangle> =>
  new Promise((resolve) => {
    view.measure((_x, _y, width, height, pageX, pageY) => resolve({ x: pageX, y: pageY, width, height }));
  });
