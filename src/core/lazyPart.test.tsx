/*
 * Covers the three ways in which a lazy part can arrive: after a failed fetch, not at all because
 * its script throws, and at once because it is already loaded.
 */
import { render, screen } from '@testing-library/react';
import { Suspense } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { lazyPart } from './lazyPart';

test('a part that can not be fetched takes nothing else down, and comes by itself later', async () => {
  const load = jest.fn(async () => () => 'Captions');
  // This name marks a failed fetch, which is tried again; the second call then gives the
  // component.
  load.mockRejectedValueOnce(Object.assign(new Error('No network'), { name: 'AsyncRequireError' }));
  const Part = lazyPart(load);
  render(
    <Suspense fallback="Camera">
      <Part />
    </Suspense>,
  );
  expect(await screen.findByText('Captions')).toBeTruthy();
});

test('a script that throws is an error of its page, and not run again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // An error with another name ends the retries and reaches the boundary, so one call is all there
  // is.
  const load = jest.fn(() => Promise.reject(new Error('No such function')));
  const Part = lazyPart(load);
  render(
    <ErrorBoundary fallbackRender={({ error }) => String(error)}>
      <Suspense>
        <Part />
      </Suspense>
    </ErrorBoundary>,
  );
  expect(await screen.findByText('Error: No such function')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(1);
  jest.restoreAllMocks();
});

test('a part that is loaded already shows with the first drawing', () => {
  // The second argument supplies the component, so nothing suspends and no `Suspense` is needed.
  const Part = lazyPart(jest.fn(), () => () => 'Captions');
  render(<Part />);
  expect(screen.getByText('Captions')).toBeTruthy();
});
