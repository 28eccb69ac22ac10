/*
 * Opens the action sheet for the moment in view and carries out what is chosen. The moment is read
 * from the history once, when the menu opens, and the callbacks made then keep hold of it; before
 * acting they look it up again in the current history, since it may have gone. Opening from the
 * widget is switched off while the menu and its questions are up, so each way out has to switch it
 * on again. Share, download and report count as running tasks, which feeds the loading flag; a
 * deletion doesn't.
 */
import { useState } from 'react';
import { hasDeletedFirstPhoto } from '../../core/legacyStore';
import { t } from '../../i18n/t';
import {
  isNonMomentHistoryCard,
  isUnmergedLocalMoment,
  type MomentItem,
} from '../../moments/feed/historyItems';
import { useHistoryGetter } from '../../moments/store/HistoryProvider';
import { alert } from '../../native/alert';
import { useDisableOpenFromWidget } from '../../navigation/openedFromWidget';
import { useAuthState } from '../../session/AuthProvider';
import { logNavigationEntryPointTapped } from '../../telemetry/events/app';
import { useDialog } from '../../ui/dialog/Dialog';
import { useActionSheet } from '../../ui/sheets/useActionSheet';
import { useActionSheetDefaults } from '../../ui/sheets/useActionSheetDefaults';
import { deleteMomentFromHistory } from './deleteMomentFromHistory';
import { downloadMoment } from './downloadMoment';
import { getOverflowOptions, type OverflowOption } from './getOverflowOptions';
import { sendMomentForReview } from './sendMomentForReview';
import { shareMoment } from './shareMoment';

const LABELS = {
  share: 'share',
  download: 'download_photo',
  delete: 'delete_photo',
  report: 'report_photo',
  cancel: 'cancel',
} as const satisfies Record<OverflowOption, string>;

/** The menu of the moment that the history shows. It stays with that moment, whatever the pager does meanwhile. */
export function useHistoryOverflow() {
  const { authUserId } = useAuthState();
  const getHistory = useHistoryGetter();
  const { showActionSheetWithOptions } = useActionSheet();
  const actionSheetDefaults = useActionSheetDefaults();
  const { openDialog } = useDialog();
  const disableOpenFromWidget = useDisableOpenFromWidget();
  const [runningTasks, setRunningTasks] = useState(0);

  // The updater form keeps overlapping tasks right: two started give 2, the first to end leaves 1,
  // and loading stays on. The tasks handed in here catch their own failures, since a rejection
  // would skip the decrement.
  const run = async (task: Promise<void>) => {
    setRunningTasks((count) => count + 1);
    await task;
    setRunningTasks((count) => count - 1);
  };

  function openHistoryOverflow() {
    const { historyItems, currentMomentIndex, friends, historyDispatchV2: historyDispatch } = getHistory();
    const item = historyItems[currentMomentIndex];
    if (!authUserId || !item || isNonMomentHistoryCard(item)) return;
    /** Missing while the server's copy is not known. */
    const entry = isUnmergedLocalMoment(item) ? null : item;
    const isOwn = item.user === authUserId;
    const isFromCelebrity = friends.some(({ uid, celebrity }) => uid === item.user && celebrity);
    const options = getOverflowOptions({ isOwn, isFromCelebrity, isUnmatchedLocal: !entry });

    const isSame = (other: MomentItem) =>
      // One that was on its way when the menu opened has a uid by now, but still its md5.
      entry
        ? other.canonical_uid === entry.canonical_uid
        : other.md5 === item.md5 && other.user === item.user;
    /** The menu and its questions stay open when the photo goes, and would then seem to be about the next one. */
    const isStillHere = () =>
      getHistory().historyItems.some((other) => !isNonMomentHistoryCard(other) && isSame(other));

    // A widget launch would take the page away from under the menu and its questions.
    disableOpenFromWidget(true);
    const finish = () => disableOpenFromWidget(false);
    const deleteMoment = () => {
      if (entry && isStillHere())
        deleteMomentFromHistory({ moment: entry, userId: authUserId, historyDispatch });
    };

    // Cancel and confirm both end the hold on widget launches. On confirm that comes first, and
    // onConfirm then checks for itself that the moment is still there.
    const ask = (title: string, message: string, confirm: string, onConfirm: () => void) =>
      alert(title, message, [
        { text: t('cancel'), style: 'cancel', onPress: finish },
        {
          text: confirm,
          style: 'destructive',
          onPress() {
            finish();
            onConfirm();
          },
        },
      ]);

    const actions: Record<OverflowOption, () => void> = {
      share() {
        logNavigationEntryPointTapped('share_moment');
        run(shareMoment(item));
        finish();
      },
      download() {
        run(downloadMoment(item));
        finish();
      },
      // A friend's moment goes only from one's own history, so the plain question does. One's own
      // goes for everybody: until the first such deletion has succeeded a dialog with its own
      // title says so, afterwards an alert.
      async delete() {
        if (!isOwn) {
          ask(t('delete_picture'), t('delete_photo_confirmation'), t('delete'), deleteMoment);
        } else if (await hasDeletedFirstPhoto(authUserId)) {
          ask(t('delete_picture'), t('delete_photo_globally_confirmation'), t('delete'), deleteMoment);
        } else {
          // Neither button calls finish here; onClose does it for the dialog as a whole.
          openDialog({
            title: t('delete_first_photo_alert_title'),
            message: t('delete_photo_globally_confirmation'),
            buttons: [
              { text: t('cancel') },
              { text: t('delete'), type: 'destructive', onPress: deleteMoment },
            ],
            onClose: finish,
          });
        }
      },
      report: () =>
        ask(
          t('report_photo_confirmation_title'),
          t('report_photo_confirmation_body'),
          t('report'),
          () => entry && isStillHere() && run(sendMomentForReview(entry)),
        ),
      cancel: finish,
    };

    // Labels and options share their indexes. One's own moment, known to the server and not from a
    // celebrity, gives share, download, delete, cancel: cancel is 3 and the destructive list is
    // [2]. A sheet closed without an index falls to -1, which finds no option and so ends as
    // cancel, as does any choice once the moment has gone.
    showActionSheetWithOptions(
      {
        ...actionSheetDefaults,
        options: options.map((option) => t(LABELS[option])),
        cancelButtonIndex: options.indexOf('cancel'),
        destructiveButtonIndex: options.flatMap((option, index) =>
          option === 'delete' || option === 'report' ? index : [],
        ),
      },
      (index) => actions[(isStillHere() && options[index ?? -1]) || 'cancel'](),
    );
  }

  return { openHistoryOverflow, historyOverflowLoading: runningTasks > 0 };
}
