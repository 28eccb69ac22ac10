/*
 * Turns the active rewind event into a film in two chained queries: the first gets the moments,
 * the second makes the video from them. Too few moments, a failed query or the lack of an event
 * all end in one effect, which opens a dialog and leaves the screen. Until there is a video the
 * loading view stands.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';
import { logger } from '../core/logger';
import { t } from '../i18n/t';
import { useHistoryGetter, useHistorySelector } from '../moments/store/HistoryProvider';
import { isShownInHistory } from '../moments/store/historyVisibility';
import type { HomeStackParamList } from '../navigation/routes';
import { useAuthState } from '../session/AuthProvider';
import { useDialog } from '../ui/dialog/Dialog';
import { getActiveRewindEvent } from './getActiveRewindEvent';
import { MonthlyRewindContent } from './rewind/MonthlyRewindContent';
import { makeRewindVideo } from './rewind/makeRewindVideo';
import { type IsShown, MIN_MOMENTS_COUNT } from './rewind/pickRewindMoments';
import { RewindLoadingView } from './rewind/RewindLoadingView';
import { rewindMomentsOptions } from './rewind/rewindMomentsOptions';

/** Makes the film that is on offer and plays it, or says why there is none. */
export function MonthlyRewindScreen({
  route,
  navigation,
}: StackScreenProps<HomeStackParamList, 'MonthlyRewind'>) {
  const { authUserId } = useAuthState();
  // The offer may end while people watch.
  const [event] = useState(() => getActiveRewindEvent());
  const getHistory = useHistoryGetter();
  // Looks the history up at the time of the call, so the filter judges by the latest state without
  // this screen subscribing to the whole history.
  const isShown = useCallback<IsShown>((moment) => isShownInHistory(getHistory(), moment), [getHistory]);
  // Before friends and deleted moments are loaded, the filter would judge by half a history, so
  // the query options get `undefined` in its place.
  const canTell = useHistorySelector(
    (history) => !history.friendsIsLoading && history.deletedMomentsInitTimestamp !== null,
  );
  const { data: moments, error: fetchError } = useQuery(
    rewindMomentsOptions(event, authUserId, canTell ? isShown : undefined),
  );
  // Stays false while the moments are still loading, so that "not yet" isn't taken for "too few".
  const hasTooFew = moments !== undefined && moments.length < MIN_MOMENTS_COUNT;
  // The moments are part of the key, so another list makes another film. A failure shows at once
  // for lack of retries, being offline doesn't pause the work, and a finished film is never made
  // again while it is in use. With `gcTime` 0 it leaves the cache once the screen is gone.
  const { data: video, error: videoError } = useQuery({
    queryKey: ['rewindVideo', moments],
    enabled: moments !== undefined && !hasTooFew,
    retry: false,
    networkMode: 'always',
    staleTime: 'static',
    gcTime: 0,
    queryFn: () => makeRewindVideo(moments ?? []),
  });

  const { openDialog } = useDialog();
  // The first cause wins: no event, then the fetch, then the video. It stays undefined when
  // nothing failed, also when there are merely too few moments.
  const reason = event
    ? fetchError
      ? `moment fetch failed: ${fetchError.message}`
      : videoError?.message
    : 'no active rewind event';
  const cause = fetchError ?? videoError;
  useEffect(() => {
    if (!reason && !hasTooFew) return;
    // Too few moments is an ordinary outcome, so it gets a dialog but no error in the log.
    if (reason) logger.error(new Error(`Rewind failed: ${reason}`, { cause }));
    openDialog({
      title: reason ? t('rewind_failed_to_download_title') : t('rewind_not_enough_photos_title'),
      message: reason
        ? t('make_sure_your_device_is_connected_to_the_internet_and_try_again')
        : t('rewind_not_enough_photos_message'),
      buttons: [{ text: t('ok') }],
    });
    // At once: another dialog can take the place of this one, which then closes unheard.
    navigation.goBack();
  }, [reason, cause, hasTooFew, openDialog, navigation]);

  // A failure leaves `video` undefined too, so the loading view stays up behind the dialog until
  // the screen is left.
  if (!event || !video) return <RewindLoadingView />;
  return (
    <MonthlyRewindContent
      {...video}
      event={event}
      location={route.params.location}
      onClose={navigation.goBack}
    />
  );
}
