/*
 * Renders icons by name and inspects the resulting svg: one whose markup has to be fetched first,
 * and one whose translucent tint is split into colour and opacity.
 */
import { render, waitFor } from '@testing-library/react';
import { BrivetVectorDrawable } from './VectorDrawable';

test('a drawing that the start goes without appears once it is loaded, in the tint asked for', async () => {
  const { container } = render(
    <BrivetVectorDrawable resourceName="ic_cake" style={{ width: 24, height: 24, tintColor: 'red' }} />,
  );
  // Until the later drawings have arrived there is nothing to draw, not even an empty svg.
  expect(container.querySelector('svg')).toBeNull();
  await waitFor(() => expect(container.querySelector('path')).not.toBeNull());
  expect(container.querySelector('svg')?.getAttribute('color')).toBe('red');
});

test('a translucent tint is as strong where lines and shapes overlap', () => {
  const tintColor = 'rgba(255, 255, 255, 0.4)';
  const { container } = render(<BrivetVectorDrawable resourceName="ic_send" style={{ tintColor }} />);
  const drawing = container.querySelector('svg');
  expect(drawing?.getAttribute('color')).toBe('rgba(255, 255, 255, 1)');
  expect(drawing?.getAttribute('opacity')).toBe('0.4');
});
