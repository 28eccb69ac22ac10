/*
 * Fills a sheet with the comments of one post, or a text when there are none, and a field to write
 * another. The list, the post and the people come from shared state, so the sheet follows changes
 * while it is open. New comments go out through useSendComment, tied to the photo that was on top.
 * Two effects act on that state: one closes the sheet when the post is gone, the other marks
 * comments as seen.
 */
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { closeSheet, defineSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import {
  useQuorvaleComments,
  useQuorvaleDispatch,
  useQuorvalePostByUid,
  useQuorvaleProfilePost,
} from '../QuorvaleProvider';
import { useQuorvalePeople } from '../useQuorvalePeople';
import { CommentField } from './CommentField';
import { CommentItem } from './CommentItem';
import { useSendComment } from './useSendComment';

/**
 * The share of the app's height the sheet takes: 560 of 800. The field may grow to 0.35 of that,
 * here 196, so that a long text leaves room for the list.
 */
const HEIGHT = 0.7;

interface Props {
  postUid: string;
  /** The photo on top, under which a new comment is written. */
  postItemUid: string;
  onGoToRelatedPostItem: (postItemUid: string) => void;
}

/** What people say about a post, whichever of its photos they say it about. */
function QuorvaleComments({ postUid, postItemUid, onGoToRelatedPostItem }: Props) {
  const { appHeight } = useDimensions();
  const height = HEIGHT * appHeight;
  const comments = useQuorvaleComments(postUid) ?? [];
  const post = useQuorvalePostByUid(postUid);
  // Empty only while the post is missing, and then the field isn't drawn, so no comment can be
  // sent with it.
  const postUserUid = post?.user ?? '';
  // Gives undefined for somebody not known yet; CommentItem then draws nothing for their comment,
  // and a reply goes without the name in front.
  const getPerson = useQuorvalePeople(comments.map(({ user }) => user));
  const send = useSendComment({ postUid, postUserUid, postItemUid });

  // Deleted while somebody read it.
  const isGone = post === undefined;
  // commentsSheet is declared further down, which works because effects run only once the module
  // has loaded. If the post is missing from the start, the sheet closes after its first render.
  useEffect(() => {
    if (isGone) closeSheet(commentsSheet);
  }, [isGone]);

  const dispatch = useQuorvaleDispatch();
  const isOwn = useQuorvaleProfilePost()?.uid === postUid;
  // biome-ignore lint/correctness/useExhaustiveDependencies: those that come are seen too.
  useEffect(() => {
    // Only comments on the user's own post count as seen here; reading those of a friend leaves
    // the mark alone.
    if (isOwn) dispatch({ type: 'updateLastSeenComment' });
  }, [isOwn, comments, dispatch]);

  // The list is inverted: the first comment of the array stands at the bottom, right above the
  // field, and scrolling up leads to the later ones. Handled taps persist, so a heart or a menu
  // button answers to the first press even with the keyboard open.
  return (
    <View style={{ height }}>
      <BrivetText variant="chatMessage" weight={700} textAlign="center" accessibilityRole="header">
        {t('x_comments', { count: comments.length })}
      </BrivetText>
      {comments.length === 0 ? (
        <EmptyState />
      ) : (
        <FlatList
          inverted
          data={comments}
          keyExtractor={({ uid }) => uid}
          renderItem={({ item }) => (
            <CommentItem
              comment={item}
              postUid={postUid}
              postUserUid={postUserUid}
              user={getPerson(item.user)}
              replyingTo={item.replyUserUid ? getPerson(item.replyUserUid)?.first_name : undefined}
              onGoToRelatedPostItem={onGoToRelatedPostItem}
            />
          )}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
        />
      )}
      {post && (
        <CommentField
          postUid={postUid}
          comments={comments}
          onSend={send}
          autoFocus={comments.length === 0}
          maxHeight={0.35 * height}
        />
      )}
      <KeyboardOffset />
    </View>
  );
}

/**
 * Takes the list's place and its flexible space, which keeps the field at the bottom of the sheet.
 */
const EmptyState = () => (
  <View style={styles.empty}>
    <BrivetText variant="title1" weight={700} textAlign="center">
      {t('no_quorvale_comments_heading')}
    </BrivetText>
    <BrivetText variant="body" weight={600} color="WHITE40" textAlign="center">
      {t('no_quorvale_comments_body')}
    </BrivetText>
  </View>
);

/**
 * The sheet's own scrolling is off because the FlatList inside scrolls by itself, and two
 * scrollers would compete for the same drag.
 */
export const commentsSheet = defineSheet(QuorvaleComments, () => ({
  accessibilityLabel: t('add_a_comment'),
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
  disableContainerScroll: true,
  // The comments scroll; the sheet moves by its handle.
  enableContentPanningGesture: false,
  enableCloseOnOpenFromWidget: true,
}));

const styles = StyleSheet.create({
  list: { gap: 16, paddingHorizontal: 16, paddingVertical: 16 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
});
