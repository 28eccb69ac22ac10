import { act, render } from '@testing-library/react';
import { delay } from '../../core/async';
import { ReactionMargin } from './ReactionMargin';

test('An emoji that fails at once leaves no gap above its message', async () => {
  const { container, rerender } = render(<ReactionMargin height={0} />);
  for (const height of [24, 0]) rerender(<ReactionMargin height={height} />);
  await act(() => delay(300));
  expect((container.firstElementChild as HTMLElement).style.height).toBe('0px');
});
