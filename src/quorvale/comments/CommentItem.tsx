/*
 * Lays out one comment: avatar, name, bubble with its text, a button for the menu and the heart.
 * The whole of the props goes to useCommentMenu, which gives back the opener and whether a
 * deletion is running. That flag and the comment's own unsent state decide together whether the
 * row can be touched.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { useAuthState } from '../../session/AuthProvider';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import type { AvatarPerson } from '../../ui/avatars/avatarFace';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import type { QuorvaleComment } from '../contract';
import { isUnsent } from '../store/quorvaleState';
import { GAP_BEFORE_LIKE, Like } from './Like';
import { useCommentMenu } from './useCommentMenu';

interface Props {
  comment: QuorvaleComment;
  postUid: string;
  postUserUid: string;
  /** Who wrote it; until that is known the comment waits. */
  user: (AvatarPerson & { first_name: string }) | undefined;
  /** The first name of whom it answers. */
  replyingTo: string | undefined;
  /**
   * Not read in this component; it reaches the menu with the rest of the props.
   */
  onGoToRelatedPostItem: (postItemUid: string) => void;
}

export function CommentItem(props: Props) {
  const { comment, postUid, postUserUid, user, replyingTo } = props;
  const { appWidth } = useDimensions();
  const { authUserId } = useAuthState();
  // Has to stay above the early return below: hooks must run in the same order in every render,
  // also while the writer is unknown.
  const { isDeleting, openMenu } = useCommentMenu(props);
  if (!user) return null;
  // Decides the color alone, which the bubble and its tail share so that they look like one shape.
  const isOwn = comment.user === authUserId;
  const color = isOwn
    ? colors.QUORVALE_COMMENT_BUBBLE_BACKGROUND_COLOR_MY_COMMENT
    : colors.QUORVALE_COMMENT_BUBBLE_BACKGROUND_COLOR;
  // Such a comment is faded and can't be pressed, and its heart is left out: until it has been
  // sent, the server has no comment to which a like could belong. The row blocks the menu as well,
  // so a deletion can't be started twice from here.
  const isWaiting = isUnsent(comment) || isDeleting;
  return (
    <View style={[styles.row, isWaiting && styles.untouchable]}>
      <AvatarV2InnerCircle contactOrUser={user} innerCircleExactSize={38} />
      <View style={styles.column}>
        <BrivetText variant="footnote" weight={600} color="WHITE50" style={styles.name}>
          {user.first_name}
        </BrivetText>
        <View style={styles.line}>
          <View style={[styles.said, isWaiting && styles.fading]}>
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
          {!isWaiting && <Like comment={comment} postUid={postUid} postUserUid={postUserUid} />}
        </View>
      </View>
    </View>
  );
}

/**
 * The row aligns to its bottom, so the avatar stands beside the tail at the foot of a long bubble.
 * Only the bubble's side of the line shrinks; the dots and the heart keep their size while long
 * text wraps. The gap comes from Like, whose touch margin is worked out from the same number.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  untouchable: { pointerEvents: 'none' },
  column: { flex: 1, gap: 2 },
  name: { marginLeft: 14 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GAP_BEFORE_LIKE,
  },
  said: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  fading: { opacity: 0.5 },
  bubble: { flexShrink: 1, paddingHorizontal: 16, paddingVertical: 9, borderRadius: 21 },
  tail: { position: 'absolute', left: -4, bottom: 0, width: 17, height: 17 },
  dots: { width: 22, height: 22, tintColor: colors.WHITE20 },
});
