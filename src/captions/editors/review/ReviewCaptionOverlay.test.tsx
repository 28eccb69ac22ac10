/*
 * Focuses the comment field of a rated review, then renders it again with no stars, and expects
 * the parent to be told that the writing has ended.
 */
import { act, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ReviewCaptionOverlay } from './ReviewCaptionOverlay';

test('whoever takes back the last star while writing a comment no longer writes', () => {
  const setIsCommenting = jest.fn();
  const editor = (rating: number) => (
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <ReviewCaptionOverlay
        rating={rating}
        ratingComment=""
        setReview={() => {}}
        setIsCommenting={setIsCommenting}
      />
    </SafeAreaInsetsContext>
  );
  const { rerender } = render(editor(3));
  act(() => screen.getByPlaceholderText('Write a review....').focus());
  expect(setIsCommenting).toHaveBeenLastCalledWith(true);
  // Removes the focused field from the tree, so the report can't be left to its blur event.
  rerender(editor(0));
  expect(setIsCommenting).toHaveBeenLastCalledWith(false);
});
