import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { type ComponentProps, useState } from 'react';
import { Button } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { safeAreaMetrics } from '../../../scripts/test/layout';
import { addBackKeyListener } from '../../native/backKey';
import { DynamicBottomSheetModal } from './DynamicBottomSheetModal';

const startOfMovement = jest.fn();
let setSheet: (change: Partial<ComponentProps<typeof DynamicBottomSheetModal>>) => void;

function Screen() {
  const [sheet, set] = useState({});
  const [visible, setVisible] = useState(true);
  setSheet = (change) => set({ ...sheet, ...change });
  return (
    <SafeAreaProvider initialMetrics={safeAreaMetrics}>
      <GestureHandlerRootView>
        <BottomSheetModalProvider>
          <Button title="Open" onPress={() => setVisible(true)} />
          <Button title="Close" onPress={() => setVisible(false)} />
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

const takesTouches = (view: HTMLElement | null): boolean =>
  view === null || (!view.inert && takesTouches(view.parentElement));
const pressBackKey = () => fireEvent.keyDown(document.body, { key: 'Escape' });
const sheetIsOpen = () => screen.findByRole('dialog', { name: 'Friends' });
const sheetIsGone = () => waitFor(() => expect(screen.queryByRole('dialog', { hidden: true })).toBeNull());

test('the back key does what the sheet asks for now, and a closed sheet opens again', async () => {
  const screenBelow = jest.fn(() => true);
  addBackKeyListener(screenBelow);
  render(<Screen />);
  await sheetIsOpen();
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
  const backdrop = screen.getByRole('button', { name: 'Dismiss' });
  expect(takesTouches(backdrop)).toBe(true);
  pressBackKey();
  // The next touch, or press, is for what lies beneath, although the sheet is still to be seen.
  await waitFor(() => expect(takesTouches(backdrop)).toBe(false));
  pressBackKey();
  expect(screenBelow).toHaveBeenCalledTimes(2);
  await sheetIsGone();

  fireEvent.click(screen.getByText('Open'));
  await sheetIsOpen();
});

test.each([true, false])(
  'a sheet that is closed before it could open goes away (unmountOnClose: %s)',
  async (unmountOnClose) => {
    render(<Screen />);
    act(() => setSheet({ unmountOnClose }));
    await sheetIsOpen();
    for (const button of ['Close', 'Open', 'Close']) fireEvent.click(screen.getByText(button));
    await sheetIsGone();
  },
);
