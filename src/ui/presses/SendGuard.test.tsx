import { act, fireEvent, render, screen } from '@testing-library/react';
import { Pressable } from 'react-native';
import { SendGuard } from './SendGuard';
import { useTimeToLook } from './useTimeToLook';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function Button({ isShown, onSend }: { isShown: boolean; onSend: () => void }) {
  return (
    <SendGuard look={useTimeToLook(isShown)}>
      <Pressable role="button" onPress={onSend} />
    </SendGuard>
  );
}

test.each([
  ['takes no press until people could look', [440], undefined],
  ['takes the first one after that', [460], 460],
  ['lets those pass that follow a press which came too soon', [100, 590, 1080], undefined],
  ['takes one after a pause', [100, 610], 610],
  ['takes one of many in the end', [300, 700, 1100, 1400, 1510], 1510],
])('a button that sends what has just come up %s', (_rule, times, sentAt) => {
  let now = 0;
  const sent: number[] = [];
  const onSend = () => void sent.push(now);
  const { rerender } = render(<Button isShown={false} onSend={onSend} />);
  rerender(<Button isShown onSend={onSend} />);
  for (const time of times) {
    act(() => jest.advanceTimersByTime(time - now));
    now = time;
    const button = screen.getByRole('button');
    // A finger meets what lies uppermost.
    const target = button.parentElement?.lastElementChild ?? button;
    for (const type of ['pointerDown', 'mouseDown', 'mouseUp', 'click'] as const) fireEvent[type](target);
  }
  expect(sent[0]).toBe(sentAt);
});
