/*
 * Runs the camera roll hook against a mocked picker and checks how an attempt ends: with one
 * picture handed over, or with one cancellation and, where there is something to say, a message on
 * screen. The real `Dialog` is rendered beside the hook so that its text can be found.
 */
import { act, renderHook, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { PickedImage } from '../../native/imagePicker';
import { pickImage } from '../../native/imagePicker';
import { Dialog } from '../../ui/dialog/Dialog';
import { useCameraRoll } from './useCameraRoll';

// Its pictures come from a dialog of the simulated phone.
jest.mock('../../native/imagePicker');
const pick = jest.mocked(pickImage);
const insets = { top: 0, bottom: 0, left: 0, right: 0 };
const frame = { x: 0, y: 0, width: 400, height: 800 };
const MEGABYTE = 1024 * 1024;

function open() {
  const ends = { onSuccess: jest.fn(), onCancel: jest.fn() };
  const { result } = renderHook(() => useCameraRoll(ends), {
    wrapper: ({ children }) => (
      <SafeAreaProvider initialMetrics={{ insets, frame }}>
        {children}
        <Dialog />
      </SafeAreaProvider>
    ),
  });
  return { ...ends, openCameraRoll: result.current.openCameraRoll };
}

// Takes away the picker's answer and its recorded calls, so that no test inherits them from the
// one before.
beforeEach(() => pick.mockReset());

test('a picture of up to 100 MB is taken, and one at a time', async () => {
  const picture = { uri: 'file:///a.jpg', width: 5472, height: 3648, fileSize: 100 * MEGABYTE };
  pick.mockResolvedValue(picture);
  const { openCameraRoll, onSuccess, onCancel } = open();
  // Both calls start before either has finished. The second finds the attempt open and returns,
  // hence a single picture below.
  await act(() => Promise.all([openCameraRoll(), openCameraRoll()]));
  // The size serves only for the check and is not passed on with the picture.
  const { fileSize: _, ...image } = picture;
  expect(onSuccess.mock.calls).toEqual([[{ type: 'cameraRollImage', ...image, crop: null }]]);
  expect(onCancel).not.toHaveBeenCalled();
});

// One byte above the limit is enough to be refused, while exactly 100 MB passes in the test above.
// The unreadable picture has no `fileSize`, so its row also goes through the lookup of the size.
test.each<[string, () => Promise<PickedImage | null>, string | null]>([
  ['nothing picked', async () => null, null],
  [
    'a larger one',
    async () => ({ uri: 'file:///a.jpg', width: 9, height: 9, fileSize: 100 * MEGABYTE + 1 }),
    "Please pick a photo that's 100 MB or less.",
  ],
  [
    'one that cannot be read',
    async () => ({ uri: 'file:///a.heic', width: 0, height: 0 }),
    'Something went wrong',
  ],
  ['a picker that fails', () => Promise.reject(new Error('gone')), 'Something went wrong'],
])('%s leaves the camera as it was', async (_, picked, message) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  pick.mockImplementation(picked);
  const { openCameraRoll, onSuccess, onCancel } = open();
  await act(openCameraRoll);
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(onSuccess).not.toHaveBeenCalled();
  if (message) expect(screen.getByText(message)).toBeTruthy();
  jest.restoreAllMocks();
});
