/*
 * Plays scripted presses on a real shutter whose page and look only write down what they are
 * asked. The clock is mocked and stands still except at a wait, so the limits on bounces and short
 * holds don't depend on how fast the tests run. The video cases compare the whole list of calls,
 * but only the last look.
 */
import { HomeCameraType } from '../viewfinder/cameraType';
import { CAPTURE_BUTTON_SHOULD_RESET, type CaptureRefusal } from './captureTrigger';
import { createShutter } from './shutter';

/**
 * The answer serves for both photos and recordings; left out, it is undefined, which accepts the
 * press.
 */
function setUp(cameraType: HomeCameraType, answer?: CaptureRefusal) {
  const calls: string[] = [];
  const looks: string[] = [];
  const note = (list: string[], name: string) => () => void list.push(name);
  const shutter = createShutter(
    () => ({
      cameraType,
      isLoading: false,
      onCapture: async (trigger) => {
        calls.push(`photo by ${trigger}`);
        return answer;
      },
      onStartRecording(trigger) {
        calls.push(`start by ${trigger}`);
        return answer;
      },
      onStopRecording: (trigger) => calls.push(`stop by ${trigger}`),
      onCancelRecording: note(calls, 'cancel'),
    }),
    {
      showPhotoPress: note(looks, 'pressed'),
      showRecording: note(looks, 'recording'),
      showProcessing: note(looks, 'processing'),
      rest: note(looks, 'at rest'),
      // Not noted, because a stop vibrates after it shows processing, and the last look would then
      // be the vibration.
      vibrate() {},
    },
  );
  return { shutter, calls, looks };
}

const START_HOLD = 'start by software-long-press';
const START_KEY = 'start by hardware-long-press';

/**
 * At time 0 the first tap is still no bounce, since a new shutter has its last tap at minus
 * infinity.
 */
const clock = jest.spyOn(performance, 'now').mockReturnValue(0);
/**
 * 400 ms is past both the 200 for a bounce and the 300 for a short hold. The time carries over
 * between cases, which is harmless as the shutter compares only differences.
 */
const wait = () => clock.mockReturnValue(performance.now() + 400);

// Each row holds a name, the presses, the calls expected and the last look. In the slow tap, hold
// and release both fall at 0 ms, under 300, so the recording becomes free and the tap after the
// wait stops it.
test.each<[string, (keyof ReturnType<typeof createShutter> | 'wait')[], string[], string]>([
  [
    'a hold records until its release',
    ['holdOnScreen', 'wait', 'releaseOnScreen'],
    [START_HOLD, 'stop by software-long-press'],
    'processing',
  ],
  [
    'a slow tap records until the next one',
    ['holdOnScreen', 'releaseOnScreen', 'wait', 'tapOnScreen'],
    [START_HOLD, 'stop by software-tap'],
    'processing',
  ],
  [
    'sliding off throws the recording away',
    ['holdOnScreen', 'slideOffScreen'],
    [START_HOLD, 'cancel'],
    'at rest',
  ],
  [
    'a release after the full length adds nothing',
    ['holdOnScreen', 'releaseLongPressFromTimeout', 'slideOffScreen'],
    [START_HOLD, 'stop by timeout'],
    'processing',
  ],
  [
    'a release after a failure adds nothing',
    ['holdOnScreen', 'reset', 'releaseOnScreen'],
    [START_HOLD],
    'at rest',
  ],
  [
    'a bouncing tap goes on recording',
    ['tapOnScreen', 'tapOnScreen'],
    ['start by software-tap'],
    'recording',
  ],
  [
    'a key ends what a tap began',
    ['tapOnScreen', 'tap'],
    ['start by software-tap', 'stop by hardware-tap'],
    'processing',
  ],
  [
    'keys leave a hold on the screen alone',
    ['holdOnScreen', 'tap', 'startLongPress', 'releaseLongPress'],
    [START_HOLD],
    'recording',
  ],
  [
    'the screen leaves a held key alone',
    ['startLongPress', 'tapOnScreen', 'holdOnScreen', 'slideOffScreen'],
    [START_KEY],
    'recording',
  ],
])('%s', (_, presses, expectedCalls, look) => {
  const { shutter, calls, looks } = setUp(HomeCameraType.VIDEO);
  for (const press of presses) press === 'wait' ? wait() : shutter[press]();
  expect(calls).toEqual(expectedCalls);
  expect(looks.at(-1)).toBe(look);
});

test.each([HomeCameraType.PHOTO, HomeCameraType.VIDEO])(
  'a refused %s leaves the button at rest',
  async (type) => {
    const { shutter, looks } = setUp(type, CAPTURE_BUTTON_SHOULD_RESET);
    shutter.tapOnScreen();
    // A photo's refusal comes through a promise, so the reset runs only after the tap has
    // returned; a video's refusal resets within the tap.
    await Promise.resolve();
    expect(looks.at(-1)).toBe('at rest');
  },
);
