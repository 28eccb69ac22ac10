import type { Dispatch } from 'react';
import { ensureDone } from '../../core/ensureDone';
import { setHasDeletedFirstPhoto } from '../../core/legacyStore';
import { logger } from '../../core/logger';
import { historyEntry } from '../../core/paths';
import { t } from '../../i18n/t';
import { deleteMoment } from '../../moments/store/deleteMoment';
import type { HistoryActionV2 } from '../../moments/store/historyState';
import { getDoc } from '../../native/documents';
import { showToast } from '../../native/toast';
import { logDeletedMoment } from '../../telemetry/events/moments';

interface Deletion {
  moment: { canonical_uid: string; user: string };
  userId: string;
  historyDispatch: Dispatch<HistoryActionV2>;
}

/**
 * Takes a moment out of the history at once, and tells the server: one's own moments go for everybody,
 * a friend's only from one's own history. What the server still has comes back.
 */
export async function deleteMomentFromHistory({ moment, userId, historyDispatch }: Deletion): Promise<void> {
  const uid = moment.canonical_uid;
  const isForEveryone = moment.user === userId;
  historyDispatch({ type: 'deleteMoment/start', uid });
  try {
    await ensureDone(
      () => deleteMoment({ owner_uid: moment.user, moment_uid: uid, delete_globally: isForEveryone }),
      async () => !(await getDoc(historyEntry(userId, uid), { source: 'server' })).exists(),
    );
  } catch (error) {
    historyDispatch({ type: 'deleteMoment/error', uid });
    showToast(t('something_went_wrong'));
    logger.error(`Error deleting moment: ${error}`, 'deleteMoment');
    return;
  }
  if (isForEveryone) setHasDeletedFirstPhoto(userId);
  logDeletedMoment(uid, isForEveryone);
}
