import { act, fireEvent, render, screen } from '@testing-library/react';
import { Pressable } from 'react-native';
import { PressGuard } from '../../ui/presses/PressGuard';
import { useMovingRows } from './useMovingRows';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

const waitFor = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function List({ rows, onOpen }: { rows: string[]; onOpen: (row: string) => void }) {
  const isMoving = useMovingRows(rows, 400);
  return rows.map((row) => (
    <Pressable key={row} role="button" onPress={() => isMoving(row) || onOpen(row)} />
  ));
}

// A lower one comes to the first place after 1000 ms, and the one at place 3 stays where it is.
test.each([
  [
    'before the rows move and lifts while they do opens nothing',
    { place: 0, down: 900, up: 1100, opens: [] },
  ],
  ['late in their movement and lifts after it opens nothing', { place: 0, down: 1350, up: 1600, opens: [] }],
  ['once they rest opens the one that has come', { place: 0, down: 1450, up: 1500, opens: ['chloe'] }],
  ['on a row that stays is heard at once', { place: 3, down: 1100, up: 1200, opens: ['dan'] }],
])('a finger that comes down %s', (_rule, { place, down, up, opens }) => {
  const onOpen = jest.fn();
  const draw = (...rows: string[]) => (
    <PressGuard>
      <List rows={rows} onOpen={onOpen} />
    </PressGuard>
  );
  const { rerender } = render(draw('ada', 'ben', 'chloe', 'dan'));
  // A browser presses whatever lies under the finger as it lifts.
  const findRow = () => screen.getAllByRole('button')[place] as HTMLElement;
  const lift = () => {
    for (const type of ['pointerUp', 'mouseUp', 'click'] as const) fireEvent[type](findRow());
  };
  const steps = new Map<number, () => void>([
    [down, () => fireEvent.mouseDown(findRow())],
    [1000, () => rerender(draw('chloe', 'ada', 'ben', 'dan'))],
    [up, lift],
  ]);
  const start = performance.now();
  for (const time of [...steps.keys()].sort((a, b) => a - b)) {
    waitFor(start + time - performance.now());
    steps.get(time)?.();
  }
  expect(onOpen.mock.calls.flat()).toEqual(opens);
});
