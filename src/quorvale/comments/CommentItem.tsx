import { useActionSheet } from '@expo/react-native-action-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { dismissKeyboard } from '../../native/keyboard';
import { showToast } from '../../native/toast';
import { useDisableOpenFromWidget } from '../../navigation/openedFromWidget';
import { useAuthState } from '../../session/AuthProvider';
import { logQuorvaleDeletedComment, logQuorvaleReportedComment } from '../../telemetry/events/quorvale';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import type { AvatarPerson } from '../../ui/avatars/avatarFace';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { useDialog } from '../../ui/dialog/Dialog';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { useActionSheetDefaults } from '../../ui/sheets/useActionSheetDefaults';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import type { QuorvaleComment } from '../contract';
import { useQuorvaleDispatch, useQuorvaleReport, useReloadPosts } from '../QuorvaleProvider';
import { isUnsent } from '../store/quorvaleState';
import { deleteQuorvaleComment } from './deleteQuorvaleComment';
import { Like } from './Like';
import { reportQuorvaleComment } from './reportQuorvaleComment';

interface Props {
  comment: QuorvaleComment;
  postUid: string;
  postUserUid: string;
  /** Who wrote it; until that is known the comment waits. */
  user: (AvatarPerson & { first_name: string }) | undefined;
  /** The first name of whom it answers. */
  replyingTo: string | undefined;
  onGoToRelatedPostItem: (postItemUid: string) => void;
}

export function CommentItem(props: Props) {
  const { comment, postUid, postUserUid, user, replyingTo } = props;
  const { appWidth } = useDimensions();
  const { authUserId } = useAuthState();
  const { isDeleting, openMenu } = useCommentMenu(props);
  if (!user) return null;
  const isOwn = comment.user === authUserId;
  const color = isOwn
    ? colors.QUORVALE_COMMENT_BUBBLE_BACKGROUND_COLOR_MY_COMMENT
    : colors.QUORVALE_COMMENT_BUBBLE_BACKGROUND_COLOR;
  const isWaiting = isUnsent(comment);
  return (
    <View style={[styles.row, (isWaiting || isDeleting) && styles.untouchable]}>
      <AvatarV2InnerCircle contactOrUser={user} innerCircleExactSize={38} />
      <View style={styles.column}>
        <BrivetText variant="footnote" weight={600} color="WHITE50" style={styles.name}>
          {user.first_name}
        </BrivetText>
        <View style={styles.line}>
          <View style={[styles.said, isDeleting && styles.fading]}>
            <View style={[styles.bubble, { maxWidth: 0.62 * appWidth, backgroundColor: color }]}>
              <BrivetVectorDrawable resourceName="ic_bubbles" style={[styles.tail, { tintColor: color }]} />
              <BrivetText variant="body" weight={500}>
                {replyingTo && (
                  <BrivetText variant="body" weight={700}>
                    {`${replyingTo} `}
                  </BrivetText>
                )}
                {comment.body}
              </BrivetText>
            </View>
            <HapticPressable hitSlop={10} accessibilityLabel={t('more')} onPress={openMenu}>
              <BrivetVectorDrawable resourceName="ic_dots_horizontal" style={styles.dots} />
            </HapticPressable>
          </View>
          {!isDeleting && (
            <Like comment={comment} postUid={postUid} postUserUid={postUserUid} disabled={isWaiting} />
          )}
        </View>
      </View>
    </View>
  );
}

/** What can be done with a comment: its writer and the post's author may delete it. */
function useCommentMenu({ comment, postUid, postUserUid, onGoToRelatedPostItem }: Props) {
  const { authUserId } = useAuthState();
  const [isDeleting, setDeleting] = useState(false);
  const { showActionSheetWithOptions } = useActionSheet();
  const actionSheetDefaults = useActionSheetDefaults();
  const disableOpenFromWidget = useDisableOpenFromWidget();
  const { openDialog } = useDialog();
  const dispatch = useQuorvaleDispatch();
  const getReport = useQuorvaleReport();
  const { reloadIfLoading, reloadPosts } = useReloadPosts();

  const payload = { post_uid: postUid, post_user_uid: postUserUid, post_comment_id: comment.uid };
  const author = authUserId === postUserUid;

  const remove = async () => {
    setDeleting(true);
    try {
      await deleteQuorvaleComment(payload);
      logQuorvaleDeletedComment({ ...getReport(), author });
      dispatch({ type: 'deleteComment', postUid, commentUid: comment.uid });
      reloadIfLoading();
    } catch (cause) {
      logger.error(new Error('Failed to delete quorvale comment', { cause }));
      setDeleting(false);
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
  const confirmReport = () =>
    openDialog({
      title: t('report_comment_confirmation_title'),
      message: t('report_comment_confirmation_body'),
      buttons: [{ text: t('cancel') }, { text: t('report'), onPress: report }],
    });

  const isOwn = comment.user === authUserId;
  const options = [
    ...(isOwn || author ? [{ text: t('delete'), run: remove }] : []),
    ...(isOwn ? [] : [{ text: t('report'), run: confirmReport }]),
    { text: t('go_to_related_post_item'), run: () => onGoToRelatedPostItem(comment.postItemUid) },
  ];
  const openMenu = () => {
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
        if (index !== undefined) options[index]?.run();
      },
    );
  };
  return { isDeleting, openMenu };
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  untouchable: { pointerEvents: 'none' },
  column: { flex: 1, gap: 2 },
  name: { marginLeft: 14 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  said: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  fading: { opacity: 0.5 },
  bubble: { paddingHorizontal: 16, paddingVertical: 9, borderRadius: 21 },
  tail: { position: 'absolute', left: -4, bottom: 0, width: 17, height: 17 },
  dots: { width: 22, height: 22, tintColor: colors.WHITE20 },
});
