import { act, render, screen } from '@testing-library/react';
import { ReviewCaptionOverlay } from './ReviewCaptionOverlay';

test('whoever takes back the last star while writing a comment no longer writes', () => {
  const setIsCommenting = jest.fn();
  const editor = (rating: number) => (
    <ReviewCaptionOverlay
      rating={rating}
      ratingComment=""
      setReview={() => {}}
      setIsCommenting={setIsCommenting}
    />
  );
  const { rerender } = render(editor(3));
  act(() => screen.getByPlaceholderText('Write a review....').focus());
  expect(setIsCommenting).toHaveBeenLastCalledWith(true);
  rerender(editor(0));
  expect(setIsCommenting).toHaveBeenLastCalledWith(false);
});
