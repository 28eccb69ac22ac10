import { render, waitFor } from '@testing-library/react';
import { BrivetVectorDrawable } from './VectorDrawable';

test('a drawing that the start goes without appears once it is loaded, in the tint asked for', async () => {
  const { container } = render(
    <BrivetVectorDrawable resourceName="ic_cake" style={{ width: 24, height: 24, tintColor: 'red' }} />,
  );
  expect(container.querySelector('svg')).toBeNull();
  await waitFor(() => expect(container.querySelector('path')).not.toBeNull());
  expect(container.querySelector('svg')?.getAttribute('color')).toBe('red');
});
