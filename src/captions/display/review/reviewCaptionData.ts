import { z } from 'zod';
import { LocalCaptionType } from '../../../core/captionTypes';
import type { CaptionData } from '../momentOverlay';

export interface ReviewCaptionData {
  /** From 0.5 to 5 in halves; 0 while there is none. */
  rating: number;
  ratingComment: string;
}

const ReviewPayloadSchema = z.object({ rating: z.number(), comment: z.string().nullish() });

/** The review that a caption tells of, or null. */
export function captionDataToReviewCaptionData({ type, payload }: CaptionData): ReviewCaptionData | null {
  const review = type === LocalCaptionType.REVIEW && ReviewPayloadSchema.safeParse(payload).data;
  return review ? { rating: review.rating, ratingComment: review.comment ?? '' } : null;
}
