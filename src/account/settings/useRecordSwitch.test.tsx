/*
 * Drives useRecordSwitch against a pretend server whose calls stay open until a test settles them,
 * so that presses can fall into a running call. The first test covers a refusal that puts the
 * switch back, the table further presses during the first call.
 */
import { act, renderHook } from '@testing-library/react';
import { useState } from 'react';
import { useRecordSwitch } from './useRecordSwitch';

/** A switch that is off, and a server that answers when it is told to. */
function setUp() {
  // One entry for each send, in order: the length counts the calls, the values show what was sent.
  const calls: { value: boolean; succeed: () => void; refuse: () => void }[] = [];
  const onRefused = jest.fn();
  const reload = jest.fn(async () => {});
  const { result } = renderHook(() => {
    const [value, edit] = useState(false);
    const send = (sent: boolean) =>
      new Promise<void>((resolve, reject) => {
        calls.push({ value: sent, succeed: resolve, refuse: () => reject(new Error('no')) });
      });
    return { value, toggle: useRecordSwitch({ value, edit, send, reload, onRefused }) };
  });
  return {
    calls,
    onRefused,
    reload,
    isOn: () => result.current.value,
    // The promise of toggle is dropped with void, since it settles only after the server's answer;
    // waiting for it here would hang the test.
    press: () => act(async () => void result.current.toggle()),
    answer: (how: 'succeed' | 'refuse') => act(async () => calls.at(-1)?.[how]()),
  };
}

test('a refused switch goes back, and can be pressed again', async () => {
  const { calls, onRefused, reload, isOn, press, answer } = setUp();
  await press();
  expect(isOn()).toBe(true);
  await answer('refuse');
  expect([isOn(), onRefused.mock.calls.length, reload.mock.calls.length]).toEqual([false, 1, 1]);
  await press();
  await answer('succeed');
  expect([isOn(), calls.length]).toEqual([true, 2]);
});

// The columns after the name are presses, answer and values sent. With two presses and a success,
// true arrives although false is wanted by then, so false follows. With a refusal the server still
// has false, and no second call is needed.
test.each([
  ['a second press takes the first one back', 2, 'succeed', [true, false]],
  ['a third press needs no second call', 3, 'succeed', [true]],
  ['a refusal of what is no longer wanted goes unnoticed', 2, 'refuse', [true]],
] as const)('%s', async (_, presses, answers, sent) => {
  const { calls, onRefused, isOn, press, answer } = setUp();
  for (let count = 0; count < presses; count++) await press();
  expect(calls).toHaveLength(1);
  for (let count = 0; count < sent.length; count++) await answer(answers);
  expect(calls.map(({ value }) => value)).toEqual(sent);
  expect(isOn()).toBe(presses === 3);
  expect(onRefused).not.toHaveBeenCalled();
});
