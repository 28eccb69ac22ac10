/*
 * Focuses a real text field, plays the keyboard's hide event by hand and checks that the field has
 * lost the focus.
 */
import { render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { TextInput, type View } from 'react-native';
import { makeMutable } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { addKeyboardListener } from '../native/keyboard';
import { initialMetrics } from '../native/windowMetrics';
import { useCaptionKeyboard } from './useCaptionKeyboard';

// Only the listener is replaced; `dismissKeyboard` stays real, as its effect is what is tested.
// The fake returns a function because the hook calls it when it cleans up.
jest.mock('../native/keyboard', () => ({
  ...jest.requireActual('../native/keyboard'),
  addKeyboardListener: jest.fn(() => () => {}),
}));

const motion = { uiOpacity: makeMutable(0), headerOpacity: makeMutable(0), imageYOffset: makeMutable(0) };
const previewRef = createRef<View>();
const setCaptionInputVisible = () => {};

function Page() {
  useCaptionKeyboard({ isActive: true, previewRef, motion, setCaptionInputVisible });
  return <TextInput />;
}

test('a field loses the cursor also when the back key hides the keyboard alone', () => {
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <Page />
    </SafeAreaProvider>,
  );
  const field = screen.getByRole('textbox');
  field.focus();
  // Picks the callback that the hook registered for hiding out of the recorded calls.
  const hide = jest.mocked(addKeyboardListener).mock.calls.find(([event]) => event === 'hide')?.[1];
  hide?.(0);
  expect(field).not.toBe(document.activeElement);
});
