import { useQueryClient } from '@tanstack/react-query';
import { type Dispatch, useEffect, useRef, useState } from 'react';
import { useLanguageTag } from '../../core/locale';
import { logger } from '../../core/logger';
import { dailyReminderConfig, getStreakConfig } from '../../core/remoteConfig/structuredValues';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { scheduleDailyReminders } from '../../session/dailyReminders';
import type { HistoryActionV2 } from '../store/historyState';
import { fetchLocationByIdWithTimeout } from './fetchLocationById';
import { stopForegroundUploader } from './uploadNotices';
import { processUploadQueue, type UploadQueue } from './uploadQueue';

interface Input extends UploadQueue {
  historyDispatchV2: Dispatch<HistoryActionV2>;
}

/** Sends what waits in the history store's upload queue for as long as its owner is signed in. */
export function useProcessQueue({ historyDispatchV2, uploadQueue, processingUpload, disabled }: Input): void {
  const queryClient = useQueryClient();
  const language = useLanguageTag();
  const { currentUser } = useCurrentUser();
  // Reminders can be switched off while a photo is on its way.
  const latestUser = useRef(currentUser);
  latestUser.current = currentUser;
  const [controller] = useState(() => new AbortController());

  useEffect(
    () => () => {
      controller.abort();
      stopForegroundUploader();
    },
    [controller],
  );

  useEffect(() => {
    processUploadQueue(
      { uploadQueue, processingUpload, disabled },
      {
        dispatch: historyDispatchV2,
        fetchLocation: (id, sessionToken) =>
          fetchLocationByIdWithTimeout(queryClient, id, language, sessionToken),
        scheduleReminders(streak) {
          // The sign-out has removed the reminders; an upload that still looks for its place must not bring them back.
          if (!latestUser.current || controller.signal.aborted) return;
          scheduleDailyReminders({
            currentUser: latestUser.current,
            config: dailyReminderConfig(),
            streak: streak ? { value: streak, config: getStreakConfig() } : undefined,
          }).catch(logger.error);
        },
        now: () => performance.now(),
        signal: controller.signal,
      },
    );
  }, [historyDispatchV2, uploadQueue, processingUpload, disabled, queryClient, language, controller]);
}
