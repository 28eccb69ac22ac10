/*
 * Checks that a new value in the provider redraws just the readers whose selected part differs.
 */
import { act, render, screen } from '@testing-library/react';
import { createContextWithSelector } from './createContextWithSelector';

const { Provider, useContextSelector } = createContextWithSelector({ name: 'nobody', likes: 0 });

const drawn: string[] = [];

function Reader({ part }: { part: 'name' | 'likes' }) {
  drawn.push(part);
  return <p>{useContextSelector((value) => value[part])}</p>;
}

test('a reader draws again only when the part that it selected changes', () => {
  // These elements are created once and passed to both renders, so React skips them when the
  // provider redraws, and only the store's notification can draw a reader again.
  const readers = [<Reader key="name" part="name" />, <Reader key="likes" part="likes" />];
  const { rerender } = render(<Provider value={{ name: 'Ann', likes: 1 }}>{readers}</Provider>);
  drawn.length = 0;
  act(() => rerender(<Provider value={{ name: 'Ann', likes: 2 }}>{readers}</Provider>));
  expect(screen.getByText('2')).toBeTruthy();
  expect(drawn).toEqual(['likes']);
});
