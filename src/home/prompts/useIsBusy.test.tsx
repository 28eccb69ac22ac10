import { fireEvent, renderHook } from '@testing-library/react';
import { noteTouch } from '../../ui/lastTouch';
import { useIsBusy } from './useIsBusy';

test('whoever has touched the screen since they came back, or writes, is busy', () => {
  const isBusy = renderHook(useIsBusy).result.current;
  expect(isBusy()).toBe(false);
  noteTouch();
  expect(isBusy()).toBe(true);
  fireEvent(document, new Event('visibilitychange'));
  expect(isBusy()).toBe(false);

  const field = document.body.appendChild(document.createElement('input'));
  field.focus();
  expect(isBusy()).toBe(true);
  field.remove();
});
