import { getNumSentBrivets, incNumSentBrivets } from '../../core/legacyStore';
import { logger } from '../../core/logger';
import { getCurrentUser } from '../../native/auth';
import { requestReview } from '../../native/storeReview';
import { logPromptedForStoreReview } from '../../telemetry/events/moments';

/** By then people know whether they like the app, and they are asked only this once. */
const MOMENTS_COUNT = 5;

/** Counts a photo that was sent, and asks for a rating in the store after the fifth. */
export async function promptForReviewIfNeeded() {
  const uid = getCurrentUser()?.uid;
  if (!uid) return;
  await incNumSentBrivets(uid);
  if ((await getNumSentBrivets(uid)) !== MOMENTS_COUNT) return;
  logPromptedForStoreReview({ momentsCount: MOMENTS_COUNT });
  try {
    await requestReview();
  } catch (cause) {
    logger.error(new Error('Failed to request review', { cause }));
  }
}
