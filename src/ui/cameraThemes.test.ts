/*
 * Checks the colour derived for the gap ring against worked values, and follows one choice of
 * theme from an unknown saved id through the hooks to the preferences and back to the default.
 */
import { act, renderHook } from '@testing-library/react';
import { userPreferences } from '../core/stores/userPreferences';

// The saved theme is read when the module loads, so it has to be there first.
userPreferences.setCameraTheme('from-a-later-version');
/**
 * An import would be hoisted above the call that saves the id, hence `require`.
 */
const { cameraThemeValues, resetCameraThemeAtom, useCameraTheme, useCameraThemeProps } =
  require('./cameraThemes') as typeof import('./cameraThemes');

test('the gap ring takes the colour between the last two of the background', () => {
  expect(cameraThemeValues).toMatchObject({
    default: { passthroughCircleColor: '#000000' },
    gold: { passthroughCircleColor: '#322400' },
    jewelry: { passthroughCircleColor: '#FFD567' },
    neptune: { passthroughCircleColor: '#6298FF' },
    orbit: { passthroughCircleColor: '#DA7ABF' },
  });
});

test('an unknown saved theme leaves the camera its colours; a choice is saved, and ends with a sign-out', () => {
  // Without a provider both hooks use jotai's default store, the one that the reset writes to.
  const props = renderHook(useCameraThemeProps).result;
  const theme = renderHook(useCameraTheme).result;
  expect(props.current).toBe(cameraThemeValues.default);

  act(() => theme.current[1]('orbit'));
  expect(props.current).toBe(cameraThemeValues.orbit);
  expect(userPreferences.getCameraTheme()).toBe('orbit');

  act(resetCameraThemeAtom);
  expect(props.current).toBe(cameraThemeValues.default);
});
