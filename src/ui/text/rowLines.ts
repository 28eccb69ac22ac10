import { getScreenSize } from '../../native/screen';

/** Lines of a name beside buttons, and of what stands below it: a narrow phone would cut off half of most names. */
export const ROW_LINES: { name: number; subtitle?: number } =
  getScreenSize().width <= 360 ? { name: 2, subtitle: 1 } : { name: 1 };
