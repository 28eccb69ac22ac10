import { act, fireEvent, render, screen } from '@testing-library/react';
import { Pressable } from 'react-native';
import { delay } from '../../core/async';
import { useMessagePresses } from './useMessagePresses';

const Photo = ({ onTap }: { onTap: () => void }) => (
  <Pressable role="button" {...useMessagePresses({ onTap })} />
);

test('A long press that has nothing to open does not end as a tap', async () => {
  const onTap = jest.fn();
  render(<Photo onTap={onTap} />);
  const photo = screen.getByRole('button');
  const press = async (millis: number) => {
    fireEvent.mouseDown(photo);
    await act(() => delay(millis));
    for (const type of ['mouseUp', 'click'] as const) fireEvent[type](photo);
  };
  await press(400);
  expect(onTap).not.toHaveBeenCalled();
  await press(0);
  expect(onTap).toHaveBeenCalledTimes(1);
});
