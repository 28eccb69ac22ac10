/*
 * Checks the opacity of the picture's frame before and after loading, with fake timers to step
 * through the fade.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { FadeInFastImage } from './FadeInFastImage';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['that has to be fetched is hidden until it fades in', false, '0'],
  ['that the browser has kept shows at once', true, '1'],
])('a picture %s', (_behaviour, isKept, opacityBeforeLoad) => {
  const { container } = render(<FadeInFastImage source={{ uri: 'https://pictures.test/a.jpg' }} />);
  const frame = container.firstElementChild as HTMLElement;
  const image = container.querySelector('img') as HTMLImageElement;
  // `complete` is how an image element tells that it needs no more loading; the mock decides which
  // case runs.
  jest.spyOn(image, 'complete', 'get').mockReturnValue(isKept);
  act(() => jest.advanceTimersByTime(200));
  expect(frame.style.opacity).toBe(opacityBeforeLoad);
  fireEvent.load(image);
  // Longer than the 300 ms fade, so it has ended.
  act(() => jest.advanceTimersByTime(400));
  expect(frame.style.opacity).toBe('1');
});
