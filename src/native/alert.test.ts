/*
 * Drives alerts through the DOM they build, with clicks and key presses. The queue of alerts
 * outlives a single test, so each test has to close what it opens, or the next one's alerts would
 * stay waiting.
 */
import { fireEvent, screen } from '@testing-library/react';
import { alert } from './alert';
import { addBackKeyListener } from './backKey';

const pressEscape = () => fireEvent.keyDown(screen.getByRole('alertdialog'), { key: 'Escape' });

test('shows one alert at a time and runs what its buttons promise', () => {
  const answers: string[] = [];
  alert('Delete?', 'It is gone for good.', [
    { text: 'Keep', style: 'cancel', onPress: () => answers.push('keep') },
    { text: 'Delete', style: 'destructive', onPress: () => answers.push('delete') },
  ]);
  alert('Second');

  expect(screen.getByRole('alertdialog', { name: 'Delete?' }).textContent).toContain('gone for good');
  expect(screen.queryByRole('alertdialog', { name: 'Second' })).toBeNull();
  fireEvent.click(screen.getByText('Delete'));
  expect(answers).toEqual(['delete']);

  // `getByRole` throws when it finds nothing, so this line is a check in itself.
  screen.getByRole('alertdialog', { name: 'Second' });
  fireEvent.click(screen.getByText('OK'));
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test('closes by Escape only when cancelable, and keeps the key from what lies beneath', () => {
  const onBack = jest.fn(() => true);
  const onDismiss = jest.fn();
  const stopListening = addBackKeyListener(onBack);

  alert('Sign in failed');
  // Without `cancelable`, Escape leaves the alert open: the click on "OK" that follows would find
  // no button otherwise.
  pressEscape();
  fireEvent.click(screen.getByText('OK'));

  alert('Leave?', undefined, undefined, { cancelable: true, onDismiss });
  pressEscape();
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(onBack).not.toHaveBeenCalled();
  stopListening();
});
