/*
 * Drives sheets through the shared store and a rendered SheetHost, and judges the outcome by the
 * labels of the dialogs found. The test is one long sequence: each step starts from the sheets
 * that the step before left open, so their order matters.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { safeAreaMetrics } from '../../../scripts/test/layout';
import { closeAllSheets, closeSheet, defineSheet, openSheet } from './openSheets';
import { SheetHost } from './SheetHost';

const onClosed = jest.fn();
const friends = defineSheet(({ of }: { of: string }) => <Text>Friends of {of}</Text>, {
  title: 'Friends',
  onClosed,
});
const settings = defineSheet(() => null, { title: 'Settings' });
const confirmation = defineSheet(() => null, { title: 'Sure?', stacked: true });

const getOpen = () => screen.queryAllByRole('dialog').map((dialog) => dialog.getAttribute('aria-label'));
/**
 * Compares the whole list, so a call without titles waits until no dialog is left.
 */
const waitForOpen = (...titles: string[]) => waitFor(() => expect(getOpen()).toEqual(titles));

test('one sheet shows at a time, unless it is meant to lie on top', async () => {
  render(
    <SafeAreaProvider initialMetrics={safeAreaMetrics}>
      <GestureHandlerRootView>
        <BottomSheetModalProvider>
          <SheetHost />
        </BottomSheetModalProvider>
      </GestureHandlerRootView>
    </SafeAreaProvider>,
  );
  act(() => openSheet(friends, { of: 'Ada' }));
  await waitForOpen('Friends');
  act(() => openSheet(friends, { of: 'Ben' }));
  await screen.findByText('Friends of Ben');

  act(() => openSheet(confirmation));
  // Out of reach, but still there.
  await waitForOpen('Sure?');
  fireEvent.keyDown(document.body, { key: 'Escape' });
  await waitForOpen('Friends');

  act(() => openSheet(settings));
  await waitForOpen('Settings');
  // Once, although friends was opened twice: the second call found it open and only changed its
  // props. It closed when settings, which is not stacked, took its place.
  expect(onClosed).toHaveBeenCalledTimes(1);

  act(() => openSheet(confirmation));
  // Closing settings takes the confirmation above it along, as closeFrom marks each entry from the
  // lowest match upwards.
  act(() => closeSheet(settings));
  await waitForOpen();
  act(() => openSheet(friends, { of: 'Ada' }));
  act(() => closeAllSheets());
  await waitForOpen();
});
