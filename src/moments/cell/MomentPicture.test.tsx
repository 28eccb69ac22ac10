import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render } from '@testing-library/react';
import { MomentPicture } from './MomentPicture';

afterEach(() => jest.useRealTimers());

test('a picture that does not load leaves a sign, until a later try or another picture succeeds', () => {
  jest.useFakeTimers();
  const { container, rerender } = render(<MomentPicture uri="https://pictures.test/a.jpg" />);
  const getImage = () => container.querySelector('img') as HTMLImageElement;
  const hasSign = () => container.querySelector('svg') !== null;
  const first = getImage();
  fireEvent.error(first);
  expect(hasSign()).toBe(true);

  act(() => jest.advanceTimersByTime(1000));
  fireEvent.error(getImage());
  act(() => jest.advanceTimersByTime(1000));
  const second = getImage();
  act(() => jest.advanceTimersByTime(1000));
  expect(new Set([first, second, getImage()]).size).toBe(3);
  fireEvent.load(getImage());
  expect(hasSign()).toBe(false);

  fireEvent.error(getImage());
  const last = getImage();
  act(() => onlineManager.setOnline(false));
  act(() => onlineManager.setOnline(true));
  expect(getImage()).not.toBe(last);
  fireEvent.error(getImage());
  rerender(<MomentPicture uri="https://pictures.test/b.jpg" />);
  expect(hasSign()).toBe(false);
});
