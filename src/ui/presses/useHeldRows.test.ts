import { act, renderHook } from '@testing-library/react';
import { arePressesHeld } from './presses';
import { useHeldRows } from './useHeldRows';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

test.each([
  ['a lower one comes first', ['chloe', 'ada', 'ben'], true],
  ['one has gone', ['ada', 'chloe'], true],
  ['a new one lies between them', ['ada', 'dan', 'ben', 'chloe'], true],
  ['a new one comes last', ['ada', 'ben', 'chloe', 'dan'], false],
])('rows take no press while they move: %s', (_change, next, isHeld) => {
  const { rerender } = renderHook(({ rows }) => useHeldRows(rows, 400), {
    initialProps: { rows: ['ada', 'ben', 'chloe'] },
  });
  expect(arePressesHeld()).toBe(false);
  rerender({ rows: next });
  expect(arePressesHeld()).toBe(isHeld);
  act(() => jest.advanceTimersByTime(400));
  expect(arePressesHeld()).toBe(false);
});
