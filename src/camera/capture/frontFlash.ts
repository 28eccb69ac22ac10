import { withDelay, withTiming } from 'react-native-reanimated';
import { delay } from '../../core/async';
import { endTrace, startTrace } from '../../core/traces';
import { restoreBrightness, setBrightness } from '../../native/brightness';
import type { PageMotion } from '../usePageMotion';

const LIGHT_BEFORE_PHOTO = 200;
const BRIGHT_TIME = 800;

/** A screen that can't be made brighter still lights the face somewhat. */
const ignore = () => {};

type Lights = Pick<PageMotion, 'fauxFlashOpacity' | 'topLevelHeaderOpacity' | 'navBarOpacity'>;

/** Lights the face in front of the screen with a white page, and takes the photo meanwhile. */
export async function photographWithFrontFlash(
  { fauxFlashOpacity, topLevelHeaderOpacity, navBarOpacity }: Lights,
  photograph: () => Promise<void>,
) {
  startTrace('capture_with_flash');
  fauxFlashOpacity.value = 1;
  // What floats above the page would stand dark in the light.
  topLevelHeaderOpacity.value = 0;
  navBarOpacity.value = 0;
  setBrightness(1).catch(ignore);
  setTimeout(() => restoreBrightness().catch(ignore), BRIGHT_TIME);
  await delay(LIGHT_BEFORE_PHOTO);
  await photograph();
  endTrace('capture_with_flash');
  startTrace('capture-preview');
  fauxFlashOpacity.value = withDelay(500, withTiming(0, { duration: 650 }));
}
