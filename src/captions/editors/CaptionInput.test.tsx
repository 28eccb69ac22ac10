/*
 * Types into a caption through the overlay, with the state held by a small parent, and follows it
 * from opening to blur.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { TextCaptionOverlay } from './TextCaptionOverlay';

function Caption({ initial }: { initial: string }) {
  const [caption, setCaption] = useState(initial);
  const [isOpen, setIsOpen] = useState(false);
  const [lines, setLines] = useState(1);
  return (
    <TextCaptionOverlay
      caption={caption}
      setCaption={setCaption}
      captionInputVisible={isOpen}
      captionButtonOnPress={() => setIsOpen(true)}
      captionLinesCount={lines}
      setCaptionLinesCount={setLines}
    />
  );
}

test('a full caption takes no more letters but lets them be deleted, and loses the blanks around it in the end', async () => {
  jest.useFakeTimers();
  // Two blanks and 198 letters: 200 characters, which the input has to treat as full.
  const full = `  ${'a'.repeat(198)}`;
  render(<Caption initial={full} />);
  fireEvent.click(screen.getByRole('button'));
  // Lets the timers started by the opening run out before the focus is checked.
  act(() => jest.advanceTimersByTime(200));
  const input = screen.getByPlaceholderText<HTMLTextAreaElement>('Add a message');

  expect(input).toBe(document.activeElement);
  fireEvent.change(input, { target: { value: `${full}b` } });
  expect(input.value).toBe(full);
  // Shorter text passes even when full, and leaves room for exactly one letter.
  fireEvent.change(input, { target: { value: full.slice(0, -1) } });
  fireEvent.change(input, { target: { value: `${full.slice(0, -1)}b` } });
  expect(input.value).toBe(`  ${'a'.repeat(197)}b`);

  // Blur trims the two leading blanks, so 198 of the 200 characters remain.
  fireEvent.blur(input);
  expect(input.value).toBe(`${'a'.repeat(197)}b`);
  jest.useRealTimers();
});
