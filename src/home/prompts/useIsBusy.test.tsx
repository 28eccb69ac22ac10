/*
 * Checks the answer of `isBusy` against the real press record, dialog, action sheet and app state.
 * A `visibilitychange` on the document plays the return to the app, which moves the arrival time
 * forward. A press counts only if it is later than that.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { opensScreen } from '../../native/ownScreens';
import { Dialog, useDialog } from '../../ui/dialog/Dialog';
import { PressGuard } from '../../ui/presses/PressGuard';
import { notePress } from '../../ui/presses/presses';
import { ActionSheetHost } from '../../ui/sheets/ActionSheetHost';
import { useActionSheet } from '../../ui/sheets/useActionSheet';
import { useIsBusy } from './useIsBusy';

test('whoever has touched the screen since they came back, or writes, is busy', () => {
  // Only the function is kept. It looks things up when it is called, so the same one can give
  // different answers.
  const isBusy = renderHook(useIsBusy).result.current;
  expect(isBusy()).toBe(false);
  notePress();
  expect(isBusy()).toBe(true);
  fireEvent(document, new Event('visibilitychange'));
  expect(isBusy()).toBe(false);

  // An input takes the focus only while it is part of the document, and removing it gives the
  // focus up again.
  const field = document.body.appendChild(document.createElement('input'));
  field.focus();
  expect(isBusy()).toBe(true);
  field.remove();
});

/**
 * One render holds both the question and the answer, so an opened dialog or sheet is seen by the
 * very hook under test.
 */
const useIsBusyAndQuestions = () => ({ isBusy: useIsBusy(), ...useDialog(), ...useActionSheet() });

/**
 * Metrics are given because nothing is measured here, and the provider holds its children back
 * until it has insets.
 */
const NONE = { top: 0, bottom: 0, left: 0, right: 0 };
const App = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={{ insets: NONE, frame: { x: 0, y: 0, width: 400, height: 800 } }}>
    <PressGuard>
      <ActionSheetHost>{children}</ActionSheetHost>
      <Dialog />
    </PressGuard>
  </SafeAreaProvider>
);

test('whoever comes back to an open question is still busy with it', async () => {
  const { result } = renderHook(useIsBusyAndQuestions, { wrapper: App });
  const isBusy = () => result.current.isBusy();
  // Arriving anew keeps a press from an earlier test from counting.
  fireEvent(document, new Event('visibilitychange'));
  expect(isBusy()).toBe(false);
  act(() => result.current.openDialog({ title: 'Sure?', message: '', buttons: [] }));
  expect(isBusy()).toBe(true);
  act(() => result.current.closeDialog());
  expect(isBusy()).toBe(false);
  act(() => result.current.showActionSheetWithOptions({ options: ['Leave'] }, () => {}));
  expect(isBusy()).toBe(true);
  fireEvent.click(screen.getByText('Leave'));
  // The action sheet need not be gone right after the tap, so this waits for it.
  await waitFor(() => expect(isBusy()).toBe(false));
});

test('whoever was led away by the app itself is still busy with what they were doing', async () => {
  // `configurable` lets the property be defined again on each turn.
  const turn = (visibilityState: string) => {
    Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
    fireEvent(document, new Event('visibilitychange'));
  };
  const isBusy = renderHook(useIsBusy).result.current;
  notePress();
  // The app goes to the background inside `opensScreen`, so the return doesn't move the arrival
  // time and the earlier press still counts.
  await opensScreen(async () => turn('hidden'))();
  turn('visible');
  expect(isBusy()).toBe(true);

  // The clock now stands a minute later. This time nobody was led away, so the return counts as a
  // new arrival, later than the press.
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 60_000);
  turn('hidden');
  turn('visible');
  expect(isBusy()).toBe(false);
  jest.restoreAllMocks();
});
