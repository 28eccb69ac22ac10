/*
 * Builds the action sheet for one comment and runs the choice made in it. Deleting and reporting
 * send the same payload to the backend, and a successful deletion is then taken over into the
 * shared state. The caller gets a function that opens the sheet and a flag for a deletion under
 * way.
 */
import { useState } from 'react';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { dismissKeyboard } from '../../native/keyboard';
import { showToast } from '../../native/toast';
import { useDisableOpenFromWidget } from '../../navigation/openedFromWidget';
import { useAuthState } from '../../session/AuthProvider';
import { logQuorvaleDeletedComment, logQuorvaleReportedComment } from '../../telemetry/events/quorvale';
import { useDialog } from '../../ui/dialog/Dialog';
import { useActionSheet } from '../../ui/sheets/useActionSheet';
import { useActionSheetDefaults } from '../../ui/sheets/useActionSheetDefaults';
import type { QuorvaleComment } from '../contract';
import {
  useQuorvaleDispatch,
  useQuorvaleGetter,
  useQuorvaleReport,
  useReloadPosts,
} from '../QuorvaleProvider';
import { deleteQuorvaleComment } from './deleteQuorvaleComment';
import { reportQuorvaleComment } from './reportQuorvaleComment';

interface Options {
  comment: QuorvaleComment;
  postUid: string;
  postUserUid: string;
  onGoToRelatedPostItem: (postItemUid: string) => void;
}

/** What can be done with a comment: its writer and the post's author may delete it. */
export function useCommentMenu({ comment, postUid, postUserUid, onGoToRelatedPostItem }: Options) {
  const { authUserId } = useAuthState();
  const [isDeleting, setDeleting] = useState(false);
  const { showActionSheetWithOptions } = useActionSheet();
  const actionSheetDefaults = useActionSheetDefaults();
  const disableOpenFromWidget = useDisableOpenFromWidget();
  const { openDialog } = useDialog();
  const getQuorvale = useQuorvaleGetter();
  const dispatch = useQuorvaleDispatch();
  const getReport = useQuorvaleReport();
  const { reloadIfLoading, reloadPosts } = useReloadPosts();

  const payload = { post_uid: postUid, post_user_uid: postUserUid, post_comment_id: comment.uid };
  // True when the reader wrote the post, whoever wrote the comment. It is logged with both actions
  // and also grants the right to delete.
  const author = authUserId === postUserUid;

  const remove = async () => {
    // Stays set after a success, since the comment then leaves the state. Just a failure clears
    // it.
    setDeleting(true);
    try {
      // The week is read at the moment of deleting, not when the menu was built.
      await deleteQuorvaleComment(getQuorvale().quorvaleState.week, payload);
      logQuorvaleDeletedComment({ ...getReport(), author });
      // Dispatched after the backend has agreed, so a failed deletion leaves the comment in the
      // list.
      dispatch({ type: 'deleteComment', postUid, commentUid: comment.uid });
      reloadIfLoading();
    } catch (cause) {
      logger.error(new Error('Failed to delete quorvale comment', { cause }));
      setDeleting(false);
      // After a failure the shown list may no longer match the server, so the posts are loaded
      // again.
      reloadPosts();
    }
  };
  const report = async () => {
    try {
      await reportQuorvaleComment(payload);
      logQuorvaleReportedComment({ ...getReport(), author });
      showToast(t('report_comment_toast_success'));
    } catch (cause) {
      logger.error(new Error('Failed to report quorvale comment', { cause }));
      showToast(t('report_comment_toast_error'));
    }
  };
  // Reporting takes a second step: the sheet opens this dialog, and its button sends the report.
  const confirmReport = () =>
    openDialog({
      title: t('report_comment_confirmation_title'),
      message: t('report_comment_confirmation_body'),
      buttons: [{ text: t('cancel') }, { text: t('report'), onPress: report }],
    });

  const isOwn = comment.user === authUserId;
  // The order matters, because the sheet answers with an index into this list. Delete has to stay
  // first, as the destructive index is fixed at 0.
  const options = [
    ...(isOwn || author ? [{ text: t('delete'), run: remove }] : []),
    ...(isOwn ? [] : [{ text: t('report'), run: confirmReport }]),
    { text: t('go_to_related_post_item'), run: () => onGoToRelatedPostItem(comment.postItemUid) },
  ];
  const openMenu = () => {
    // Held from before the sheet opens until its callback runs, whatever was chosen, cancelling
    // included.
    disableOpenFromWidget(true);
    dismissKeyboard();
    showActionSheetWithOptions(
      {
        ...actionSheetDefaults,
        options: [...options.map(({ text }) => text), t('cancel')],
        cancelButtonIndex: options.length,
        destructiveButtonIndex: isOwn || author ? 0 : undefined,
      },
      (index) => {
        disableOpenFromWidget(false);
        // Cancel sits one past the last option, so it finds nothing to run. For one's own comment
        // on a friend's post the options are delete (0) and go to photo (1), and cancel is 2.
        if (index !== undefined) options[index]?.run();
      },
    );
  };
  return { isDeleting, openMenu };
}
