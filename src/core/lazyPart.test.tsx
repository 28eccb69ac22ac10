import { render, screen } from '@testing-library/react';
import { Suspense } from 'react';
import { lazyPart } from './lazyPart';

test('a part that can not be fetched takes nothing else down, and comes by itself later', async () => {
  const load = jest.fn(async () => () => 'Captions');
  load.mockRejectedValueOnce(new Error('No network'));
  const Part = lazyPart(load);
  render(
    <Suspense fallback="Camera">
      <Part />
    </Suspense>,
  );
  expect(await screen.findByText('Captions')).toBeTruthy();
});

test('a part that is loaded already shows with the first drawing', () => {
  const Part = lazyPart(jest.fn(), () => () => 'Captions');
  render(<Part />);
  expect(screen.getByText('Captions')).toBeTruthy();
});
