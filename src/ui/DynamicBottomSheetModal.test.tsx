/*
 * Follows one sheet through its life with the back key: locked, with an action of its own, closing
 * while it still opens, and opened again. `Screen` owns `visible` as a real caller would, and the
 * test changes the other props from outside through `setSheet`. The steps build on each other, so
 * their order matters.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { type ComponentProps, useState } from 'react';
import { Button } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { safeAreaMetrics } from '../../scripts/test/layout';
import { addBackKeyListener } from '../native/backKey';
import { DynamicBottomSheetModal } from './DynamicBottomSheetModal';

const startOfMovement = jest.fn();
let setSheet: (change: Partial<ComponentProps<typeof DynamicBottomSheetModal>>) => void;

function Screen() {
  const [sheet, set] = useState({});
  const [visible, setVisible] = useState(true);
  // Assigned anew on each render, so that a change is merged into the latest props and earlier
  // changes stay.
  setSheet = (change) => set({ ...sheet, ...change });
  return (
    <SafeAreaProvider initialMetrics={safeAreaMetrics}>
      <GestureHandlerRootView>
        <BottomSheetModalProvider>
          <Button title="Open" onPress={() => setVisible(true)} />
          <DynamicBottomSheetModal
            visible={visible}
            onOpen={() => setVisible(true)}
            onClose={() => setVisible(false)}
            title="Friends"
            onAnimate={startOfMovement}
            {...sheet}
          />
        </BottomSheetModalProvider>
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
}

const pressBackKey = () => fireEvent.keyDown(document.body, { key: 'Escape' });
const sheetIsOpen = () => screen.findByRole('dialog', { name: 'Friends' });
const sheetIsGone = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull(), { timeout: 3000 });

test('the back key does what the sheet asks for now, and a closed sheet opens again', async () => {
  const screenBelow = jest.fn(() => true);
  // Registered before the sheet's own listener, this one hears the key only when the sheet
  // declines it.
  addBackKeyListener(screenBelow);
  render(<Screen />);
  await sheetIsOpen();
  // The sheet takes the back key just before it passes `onAnimate` on; an earlier press would miss
  // it.
  await waitFor(() => expect(startOfMovement).toHaveBeenCalled());

  act(() => setSheet({ dismissable: false }));
  pressBackKey();
  expect(screenBelow).toHaveBeenCalledTimes(1);

  const stepBack = jest.fn();
  act(() => setSheet({ dismissable: true, onBackPress: stepBack }));
  pressBackKey();
  expect(stepBack).toHaveBeenCalledTimes(1);

  // Still on its way up: the sheet itself doesn't report that it came down again.
  act(() => setSheet({ onBackPress: undefined }));
  // Without `onBackPress` the key closes the sheet, and the count below stays at 1 because the
  // sheet handled the press.
  pressBackKey();
  await sheetIsGone();
  expect(screenBelow).toHaveBeenCalledTimes(1);

  fireEvent.click(screen.getByText('Open'));
  await sheetIsOpen();
});
