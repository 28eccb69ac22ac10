/*
 * Draws one post as a pile of photos to swipe through, with a footer that belongs to the photo on
 * top. The pile reports which photo is in the centre, and that index decides the footer's weekday
 * and the photo under which comments open. In the other direction, taps on a photo, a comment's
 * link to its photo and a focus from outside move the pile through its handle.
 */
import { DateTime } from 'luxon';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { getCdnDownloadUrl } from '../../media/cdn';
import type { AvatarPerson } from '../../ui/avatars/avatarFace';
import type { PopoverMenuOption } from '../../ui/menu/Popover';
import { closeSheet, openSheet } from '../../ui/sheets/openSheets';
import { commentsSheet } from '../comments/QuorvaleComments';
import type { QuorvalePost } from '../contract';
import {
  NAVIGATION_ANIMATION_DURATION,
  PhotoSwipeStack,
  type PhotoSwipeStackHandle,
} from '../photos/PhotoSwipeStack';
import { QuorvalePhoto } from '../photos/QuorvalePhoto';
import { QuorvalePhotoCounter } from '../photos/QuorvalePhotoCounter';
import { PhotoReactions } from '../reactions/PhotoReactions';
import { PostFooter } from './PostFooter';
import { PostMenu } from './PostMenu';

/** Of a card's height; below the photos stands who took them. */
const PICTURE_SIZE_PROPORTION = 0.85;
const POST_MAX_ROTATION_DEGREES = 6;

/** A photo that a notification speaks of. */
export interface PostFocus {
  /**
   * May name a photo that is no longer in the post; the comments then open for the one on top.
   */
  postItemUid: string;
  withComments: boolean;
}

/**
 * The user may be undefined, for instance when the writer isn't among the friends. The name is
 * then left blank.
 */
export interface PostProps {
  post: QuorvalePost;
  user: (AvatarPerson & { first_name: string }) | undefined;
  height: number;
  menuOption: PopoverMenuOption;
  /** The author reacts to nothing. */
  disableEmojiPicker?: boolean;
  /** Brings this photo to the top once; another object does so again. */
  focus?: PostFocus;
}

/** Somebody's week: the photos on a pile, and what people feel and say about them. */
export function Post({ post, user, height, menuOption, disableEmojiPicker = false, focus }: PostProps) {
  const { uid: postUid, items } = post;
  // Follows the pile and doesn't steer it: setting this alone would change the footer but not the
  // photo shown.
  const [top, setTop] = useState(0);
  const pile = useRef<PhotoSwipeStackHandle>(null);
  // Goes through the ref, so the function stays the same across renders and is given to every
  // photo.
  const step = useCallback((by: 1 | -1) => pile.current?.goBy(by), []);

  // Undefined for a post without photos, which leaves the date blank and makes the bubble do
  // nothing.
  const photo = items[top];
  const openComments = (postItemUid: string | undefined) => {
    if (!postItemUid) return;
    openSheet(commentsSheet, {
      postUid,
      postItemUid,
      onGoToRelatedPostItem(wanted) {
        // The sheet lies over the card, so it is closed before the pile turns to the wanted photo.
        closeSheet(commentsSheet);
        pile.current?.goToIndex(items.findIndex(({ uid }) => uid === wanted));
      },
    });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: it leads there once.
  useEffect(() => {
    // Runs on mount as well, so a card that is rendered after the feed has scrolled to it still
    // takes up its focus.
    if (!focus) return;
    const { postItemUid, withComments } = focus;
    const index = items.findIndex(({ uid }) => uid === postItemUid);
    pile.current?.goToIndex(index);
    if (!withComments) return;
    // Waits for the pile's move to end before the sheet covers it. The photo is looked up by index
    // and not through the top state, which this closure still holds from before the move.
    const timer = setTimeout(() => openComments((items[index] ?? photo)?.uid), NAVIGATION_ANIMATION_DURATION);
    // A card that goes away, or gets another focus in time, no longer opens the sheet.
    return () => clearTimeout(timer);
  }, [focus]);

  // The pile gets 85% of the height, rounded down, and the footer what is left: 542 and 96 for a
  // card of 638.
  return (
    <View style={{ height }}>
      <PhotoSwipeStack
        ref={pile}
        accessibilityLabel={t('quorvale_users_quorvale', { name: user?.first_name ?? '' })}
        data={items}
        keyExtractor={({ uid }) => uid}
        canvasHeight={Math.floor(height * PICTURE_SIZE_PROPORTION)}
        maxRotationDegrees={POST_MAX_ROTATION_DEGREES}
        enforceEdge="top"
        scaleDownWhenBehind
        onNewItemInCenter={setTop}
        renderChild={({ uid, mainUrl }, { isInCenter, index }) => (
          <View style={styles.photo}>
            <QuorvalePhoto imageUrl={getCdnDownloadUrl(mainUrl)} isInCenter={isInCenter} onStep={step}>
              <PhotoReactions
                isInCenter={isInCenter}
                post={post}
                postItemUid={uid}
                disableEmojiPicker={disableEmojiPicker}
              />
              <QuorvalePhotoCounter totalItems={items.length} currentIndex={index} isInCenter={isInCenter} />
            </QuorvalePhoto>
          </View>
        )}
      />
      <PostFooter
        postUid={postUid}
        user={user}
        name={user?.first_name ?? ''}
        date={photo ? DateTime.fromMillis(photo.creationDate).toLocaleString({ weekday: 'long' }) : ''}
        onBubblePress={() => openComments(photo?.uid)}
        menu={<PostMenu option={menuOption} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  photo: { flex: 1, marginHorizontal: 16, borderRadius: 32, overflow: 'hidden' },
});
