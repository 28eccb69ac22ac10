/*
 * The tests open dialogs through `useDialog`, as a screen would, act by clicks and the back key,
 * and look at what stays on the page and which callbacks ran. `Screen` catches the hook's
 * functions, and the host is mounted before each test. The open dialog lives in jotai's default
 * store, outside the rendered tree, so it has to be closed after each test. The last test checks
 * the keyboard rule by itself.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { addBackKeyListener } from '../../native/backKey';
import { closeOverlays } from '../closeOverlays';
import { Overlay } from '../Overlay';
import { Dialog, useDialog } from './Dialog';
import { getKeyboardLift } from './dialogRules';

let dialog: ReturnType<typeof useDialog>;

function Screen() {
  dialog = useDialog();
  return null;
}

const insets = { top: 0, bottom: 0, left: 0, right: 0 };
const frame = { x: 0, y: 0, width: 400, height: 800 };

const open = (props: Parameters<typeof dialog.openDialog>[0]) => act(() => dialog.openDialog(props));
const press = (text: string) => fireEvent.click(screen.getByText(text));
const pressBack = () => fireEvent.keyDown(window, { key: 'Escape' });

beforeEach(() => {
  render(
    <SafeAreaProvider initialMetrics={{ insets, frame }}>
      <Screen />
      <Dialog />
    </SafeAreaProvider>,
  );
});
afterEach(() => act(() => dialog.closeDialog()));

test('a button gets what was checked and typed, and the next dialog starts afresh', () => {
  const leave = jest.fn();
  const leaving = {
    title: 'Leave?',
    message: '',
    options: {
      exclusive: true,
      items: [
        { key: 'keep', label: 'Keep messages', initialValue: true },
        { key: 'delete', label: 'Delete messages' },
      ],
    },
    input: { placeholder: 'Why' },
    buttons: [{ text: 'Leave', onPress: leave }],
  };
  open(leaving);
  fireEvent.click(screen.getByRole('radio', { name: 'Delete messages' }));
  fireEvent.change(screen.getByPlaceholderText('Why'), { target: { value: ' moved ' } });
  press('Leave');
  expect(leave).toHaveBeenLastCalledWith({ keep: false, delete: true }, ' moved ');
  expect(screen.queryByText('Leave?')).toBeNull();

  // The same object again: closing has unmounted the panel, so the checks come from `initialValue`
  // and the text is empty.
  open(leaving);
  press('Leave');
  expect(leave).toHaveBeenLastCalledWith({ keep: true, delete: false }, '');
});

test('the back key closes the open dialog before anything below it, also one that ignores taps outside', () => {
  const below = jest.fn(() => true);
  const stopListening = addBackKeyListener(below);
  const onClose = jest.fn();
  open({ title: 'Sure?', message: '', buttons: [], backgroundTapDoesntDismissDialog: true, onClose });
  pressBack();
  expect(screen.queryByText('Sure?')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(below).not.toHaveBeenCalled();
  pressBack();
  expect(below).toHaveBeenCalledTimes(1);
  stopListening();
});

test('whoever is led elsewhere leaves a question behind, but not what they have to know', () => {
  const onClose = jest.fn();
  // Two buttons make it a question, which `closeOverlays` closes as the back key would, `onClose`
  // included.
  open({ title: 'Leave?', message: '', buttons: [{ text: 'Cancel' }, { text: 'Leave' }], onClose });
  act(closeOverlays);
  expect(screen.queryByText('Leave?')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
  // A single button marks it as a notice, and that stays.
  open({ title: 'Please upgrade', message: '', buttons: [{ text: 'Upgrade' }] });
  act(closeOverlays);
  expect(screen.getByText('Please upgrade')).toBeTruthy();
});

// The host was mounted before the menu, so the order on the page has to follow the opening, not
// the mounting.
test('lies above whatever was open before', () => {
  render(
    <Overlay onClose={() => {}}>
      <Text>Menu</Text>
    </Overlay>,
  );
  open({ title: 'Sure?', message: '', buttons: [] });
  const order = screen.getByText('Menu').compareDocumentPosition(screen.getByText('Sure?'));
  expect(order).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
});

test('a screen reader is led to the dialog, and back when it closes', () => {
  const opener = document.body.appendChild(document.createElement('button'));
  opener.focus();
  open({ title: 'Sure?', message: '', buttons: [{ text: 'Yes' }] });
  expect(document.activeElement).toBe(screen.getByRole('heading', { name: 'Sure?' }));
  press('Yes');
  expect(document.activeElement).toBe(opener);
  opener.remove();
});

test('one dialog can lead to another, from its button or when it closes', () => {
  const next = (title: string) => () => dialog.openDialog({ title, message: '', buttons: [] });
  // Without `doesntDismissDialog` the panel would close right after `onPress` and take the second
  // dialog with it.
  open({
    title: 'First',
    message: '',
    buttons: [{ text: 'More', onPress: next('Second'), doesntDismissDialog: true }],
  });
  press('More');
  expect(screen.getByText('Second')).toBeTruthy();

  // Closing clears the dialog before it calls `onClose`, so the one opened there survives.
  open({ title: 'Third', message: '', buttons: [{ text: 'OK' }], onClose: next('Fourth') });
  press('OK');
  expect(screen.getByText('Fourth')).toBeTruthy();
});

test('the panel rises only as far as the keyboard asks', () => {
  const screenSize = { appHeight: 800, dialogHeight: 300, sidePadding: 20 };
  // The keyboard's top is at 450 and the panel's bottom at 400 + 150 = 550; with 20 of margin that
  // is 120 too low.
  expect(getKeyboardLift({ ...screenSize, keyboardHeight: 350 })).toBe(120);
  // Here the top is at 600, and 570 is clear of it; the negative result becomes 0.
  expect(getKeyboardLift({ ...screenSize, keyboardHeight: 200 })).toBe(0);
});
