/*
 * Walks one picker session through hold, pass and settle on fake timers, and checks when the
 * preference is written.
 */
import { renderHook } from '@testing-library/react';
import { userPreferences } from '../../../core/stores/userPreferences';
import { useThemePreview } from './useThemePreview';

beforeEach(() => jest.useFakeTimers());

test('the camera takes on the theme on which the row came to rest, also once the picker is closed', () => {
  const { result, unmount } = renderHook(useThemePreview);
  result.current.hold();
  result.current.pass('gold');
  jest.advanceTimersByTime(30);
  result.current.pass('sunrise');
  result.current.settle('sea');
  // One millisecond short of the saving delay.
  jest.advanceTimersByTime(299);
  expect(userPreferences.getCameraTheme()).toBeUndefined();

  // A touch that leaves the row where it was must not lose what it held up.
  result.current.hold();
  jest.advanceTimersByTime(1000);
  expect(userPreferences.getCameraTheme()).toBeUndefined();
  // The theme is already shown, so this only starts the saving delay again, which outlives the
  // unmount.
  result.current.settle('sea');
  unmount();
  jest.advanceTimersByTime(300);
  expect(userPreferences.getCameraTheme()).toBe('sea');
});
