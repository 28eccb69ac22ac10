import { fireEvent, renderHook } from '@testing-library/react';
import { opensScreen } from '../../native/ownScreens';
import { notePress } from '../../ui/presses/presses';
import { useIsBusy } from './useIsBusy';

test('whoever has touched the screen since they came back, or writes, is busy', () => {
  const isBusy = renderHook(useIsBusy).result.current;
  expect(isBusy()).toBe(false);
  notePress();
  expect(isBusy()).toBe(true);
  fireEvent(document, new Event('visibilitychange'));
  expect(isBusy()).toBe(false);

  const field = document.body.appendChild(document.createElement('input'));
  field.focus();
  expect(isBusy()).toBe(true);
  field.remove();
});

test('whoever was led away by the app itself is still busy with what they were doing', async () => {
  const turn = (visibilityState: string) => {
    Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
    fireEvent(document, new Event('visibilitychange'));
  };
  const isBusy = renderHook(useIsBusy).result.current;
  notePress();
  await opensScreen(async () => turn('hidden'))();
  turn('visible');
  expect(isBusy()).toBe(true);

  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 60_000);
  turn('hidden');
  turn('visible');
  expect(isBusy()).toBe(false);
  jest.restoreAllMocks();
});
