/*
 * Checks how far an error in drawing reaches and how each boundary recovers: the cell by new
 * content, the page by a press on Retry. `Photo` throws for as long as the shared `isBroken` is
 * set.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { CellBoundary } from './CellBoundary';
import { PageBoundary } from './PageBoundary';

let isBroken = false;

function Photo({ caption }: { caption: string }) {
  if (isBroken) throw new Error('This photo is broken.');
  return <Text>{caption}</Text>;
}

beforeEach(() => {
  isBroken = true;
  // React also logs errors that a boundary catches; this keeps them out of the test output.
  jest.spyOn(console, 'error').mockImplementation();
});

test('a broken cell takes nothing around it away, and shows what comes next', () => {
  const page = (caption: string) => (
    <PageBoundary name="page">
      <Text>Ada</Text>
      <CellBoundary name="cell" content={caption}>
        <Photo caption={caption} />
      </CellBoundary>
    </PageBoundary>
  );
  const { rerender } = render(page('Hello'));
  expect(screen.getByText('Ada')).toBeTruthy();
  isBroken = false;
  // The new caption changes the cell's reset key, which makes it draw its children again.
  rerender(page('Goodbye'));
  expect(screen.getByText('Goodbye')).toBeTruthy();
});

test('people can try a broken page again', () => {
  render(
    <PageBoundary name="page">
      <Photo caption="Hello" />
    </PageBoundary>,
  );
  // Cleared before the press, or the retry would throw again.
  isBroken = false;
  fireEvent.click(screen.getByText('Retry'));
  expect(screen.getByText('Hello')).toBeTruthy();
});
