/*
 * Checks which caption payloads are read as a review and which give null.
 */
import { captionDataToReviewCaptionData } from './reviewCaptionData';

const read = (payload?: Record<string, unknown>, type = 'review') =>
  captionDataToReviewCaptionData({ type, payload });

test('reads a review with or without a comment, and none that is not whole', () => {
  expect(read({ rating: 4.5, comment: 'Best noodles' })).toEqual({
    rating: 4.5,
    ratingComment: 'Best noodles',
  });
  // A null comment and a missing one both end as an empty string.
  expect(read({ rating: 3, comment: null })).toEqual({ rating: 3, ratingComment: '' });
  expect(read({ rating: 3 })?.ratingComment).toBe('');
  // One wrong field loses the whole review: nothing is converted or left out.
  expect(read({ rating: '4' })).toBeNull();
  expect(read({ rating: 4, comment: 7 })).toBeNull();
  expect(read()).toBeNull();
  expect(read({ rating: 4 }, 'time')).toBeNull();
});
