/*
 * Drives the volume key hook with keyboard events and writes down, in order, what it asks of a
 * fake button. The capture, the camera type and the scroll offset are changed between holds
 * without a new render, so the test also shows that the hook reads them at the time of the event.
 */
import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import { getDefaultStore } from 'jotai';
import { makeMutable } from 'react-native-reanimated';
import { captureVolumeKeys } from '../../native/volumeKeys';
import { HomeCaptureStage } from '../../navigation/captureStage';
import { initialCapture } from '../capture/capture';
import { cameraTypeAtom, HomeCameraType } from '../viewfinder/cameraType';
import { useVolumeKeys } from './useVolumeKeys';

const navigation = { isFocused: () => true, addListener: () => () => {} };

const turnKey = (event: 'keydown' | 'keyup') =>
  document.body.dispatchEvent(new KeyboardEvent(event, { key: 'ArrowUp', bubbles: true }));

test('a volume key takes a photo when it comes up, records for as long as it is held, and rests over the history', () => {
  jest.useFakeTimers();
  captureVolumeKeys(true);
  let capture = initialCapture;
  const calls: string[] = [];
  const button = {
    reset() {},
    startLoading() {},
    tap: () => calls.push('tap'),
    startLongPress() {
      calls.push('start');
      // The hook looks at the stage again on keyup. Left at rest with a video camera, it would
      // call nothing there.
      capture = { ...capture, stage: HomeCaptureStage.VIDEO_RECORDING };
    },
    releaseLongPress: () => calls.push('release'),
    releaseLongPressFromTimeout() {},
  };
  const mainScrollViewScrollOffset = makeMutable(0);
  renderHook(
    () =>
      useVolumeKeys({
        getCapture: () => capture,
        captureButtonRef: { current: button },
        mainScrollViewScrollOffset,
      }),
    {
      wrapper: ({ children }) => (
        <NavigationContext value={navigation as unknown as NavigationProp<ParamListBase>}>
          {children}
        </NavigationContext>
      ),
    },
  );
  function hold() {
    // Emptied in place, because the fake button pushes into this same array.
    calls.length = 0;
    turnKey('keydown');
    jest.advanceTimersByTime(1000);
    // Marks the moment of release, so the text tells whether a call came before or after it.
    calls.push('up');
    turnKey('keyup');
    return calls.join(' ');
  }

  expect(hold()).toBe('up tap');
  getDefaultStore().set(cameraTypeAtom, HomeCameraType.VIDEO);
  expect(hold()).toBe('start up release');
  // The video camera is still chosen and the stage is back at rest, so the offset of 100 alone
  // keeps the button quiet.
  capture = initialCapture;
  mainScrollViewScrollOffset.value = 100;
  expect(hold()).toBe('up');
  jest.useRealTimers();
});
