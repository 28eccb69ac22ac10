/*
 * Decides on which screen the weekly posts open, and goes there. A press calls the entrance
 * callback, which notes the source, logs the opening and returns the name of a screen for the
 * navigation. That callback writes to state, preferences and the kept photos, so it belongs in an
 * event, not in drawing.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { userPreferences } from '../core/stores/userPreferences';
import { useUserId } from '../session/SignedIn';
import { logQuorvaleBeganWelcome, logQuorvaleOpened } from '../telemetry/events/quorvale';
import { useQuorvaleDispatch, useQuorvaleGetter } from './QuorvaleProvider';
import { getQuorvaleKey } from './store/pickingWeek';
import type { QuorvalePresentationSource } from './store/quorvaleState';
import { forgetUnsentWeek, readUnsentWeek } from './store/unsentWeek';

/** Where the weekly posts begin for whoever opens them: among friends, or with photos of their own. */
export function useQuorvaleEntrance() {
  const getQuorvale = useQuorvaleGetter();
  const dispatch = useQuorvaleDispatch();
  const uid = useUserId();
  return useCallback(
    (presentationSource: QuorvalePresentationSource) => {
      dispatch({ type: 'setPresentationSource', presentationSource });
      // Read when the callback runs, so that neither the week nor the post has to be among its
      // dependencies.
      const { week, profilePost } = getQuorvale().quorvaleState;
      const report = { presentation_source: presentationSource, quorvale_key: getQuorvaleKey(week) };
      logQuorvaleOpened({ ...report, picking: !profilePost });
      if (profilePost) {
        userPreferences.setCompletedQuorvaleOnboarding();
        // Once there is a post, the kept photos go, whatever week they are from.
        forgetUnsentWeek(uid);
        return 'Feed';
      }
      // Photos kept from this very week count as a beginning even if the onboarding was never
      // completed. Those of another week don't, as readUnsentWeek gives an empty array for them.
      const hasBegun =
        userPreferences.getCompletedQuorvaleOnboarding() || readUnsentWeek(uid, week).length > 0;
      if (hasBegun) return 'PhotoPicker';
      logQuorvaleBeganWelcome(report);
      return 'Onboarding';
    },
    [getQuorvale, dispatch, uid],
  );
}

/** What every way in does: the button in the header and the banners. */
export function useHandleQuorvaleBannerPress({
  presentationSource,
}: {
  presentationSource: QuorvalePresentationSource;
}) {
  const navigation = useNavigation();
  const enter = useQuorvaleEntrance();
  return {
    handleQuorvaleBannerPress: () =>
      navigation.navigate('QuorvaleStack', { screen: enter(presentationSource) }),
  };
}
