/*
 * Gathers the data of every caption kind into one object at the moment of the send. Text, music,
 * review and weather come from the capture that is passed in, location and streak from their
 * providers.
 */
import { DateTime } from 'luxon';
import { useCallback } from 'react';
import type { CaptionStates } from '../../captions/editors/captionStates';
import { useLocationStateGetter } from '../../captions/editors/location/LocationProvider';
import { useStreakGetter } from '../../widget/StreakProvider';
import { getStreakCaptionCount } from '../../widget/streak';
import type { Capture } from './capture';

/** For the send: what each kind of caption says of the photo. */
export function useCaptionStatesGetter() {
  // Getters are read inside the callback, so a new location or streak is picked up without making
  // a new callback.
  const getLocationState = useLocationStateGetter();
  const getStreak = useStreakGetter();
  return useCallback(
    (capture: Capture): CaptionStates => ({
      caption: capture.textCaption,
      locationCaptionData: getLocationState().selectedLocation,
      musicCaptionData: capture.music,
      reviewCaptionData: capture.review,
      weatherCaptionData: capture.weather,
      streakCaptionData: { count: getStreakCaptionCount(getStreak().streak, DateTime.now()) },
    }),
    [getLocationState, getStreak],
  );
}
