import type { View } from 'react-native';
import type { ViewRectangle } from './deviceTypes';

/** Where a view stands on the screen, also while it is moved or scaled. */
export async function measureView(view: View): Promise<ViewRectangle> {
  const { x, y, width, height } = (view as unknown as HTMLElement).getBoundingClientRect();
  return { x, y, width, height };
}
