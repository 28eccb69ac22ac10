/*
 * Lays the reactions to a photo over it, with a button to add one, for as long as the photo rests
 * on top of its pile. The outer component watches the animated position and mounts the inner one
 * accordingly. The inner one reads the reactions from the Quorvale state, marks them as seen on
 * the user's own post, and opens the sheets. A picked emoji is remembered by its key, so that the
 * row and the flight animation both know which reaction is on its way.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { type DerivedValue, FadeIn, FadeOut, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '../../i18n/t';
import { useEmojiFrequency } from '../../reactions/EmojiFrequencyProvider';
import { emojiPickerSheet } from '../../reactions/picker/BrivetEmojiPicker';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { openSheet } from '../../ui/sheets/openSheets';
import type { QuorvalePost } from '../contract';
import {
  useQuorvaleDispatch,
  useQuorvaleProfilePost,
  useQuorvaleReactionsByPostItem,
} from '../QuorvaleProvider';
import { getReactionKey } from '../store/quorvaleState';
import { ReactionFlight } from './ReactionFlight';
import { ReactionRow } from './ReactionRow';
import { reactionsSheet } from './ReactionsSheet';
import {
  FEED_CONTAINER_PADDING,
  REACTION_EMOJI_SIZE,
  STICKER_EMOJI_PICKER_CONTAINER_SIZE,
} from './reactionMetrics';
import { useReact } from './useReact';

interface Props {
  post: QuorvalePost;
  postItemUid: string;
  disableEmojiPicker: boolean;
}

/** What people feel about a photo. It shows while the photo lies on top, at rest. */
export function PhotoReactions({ isInCenter, ...props }: Props & { isInCenter: DerivedValue<number> }) {
  const [isShown, setShown] = useState(false);
  // The position is checked on the UI thread, and React hears of it just when the answer changes:
  // 0.01 counts as on top, 0.05 does not. Without that comparison each frame of a swipe would set
  // state.
  useAnimatedReaction(
    () => Math.abs(isInCenter.value) < 0.02,
    (isOnTop, wasOnTop) => {
      if (isOnTop !== wasOnTop) scheduleOnRN(setShown, isOnTop);
    },
  );
  // Unmounting also drops the inner state, so a flight does not start again when the photo comes
  // back to the top.
  return isShown ? <ReactionsOnTop {...props} /> : null;
}

/**
 * One shared array for photos without reactions. A fresh one on each render would count as a
 * change for the effect below and dispatch again after every render.
 */
const noReactions: [] = [];

function ReactionsOnTop({ post, postItemUid, disableEmojiPicker }: Props) {
  const reactions = useQuorvaleReactionsByPostItem(postItemUid) ?? noReactions;
  const isOwn = useQuorvaleProfilePost()?.uid === post.uid;
  const dispatch = useQuorvaleDispatch();
  // biome-ignore lint/correctness/useExhaustiveDependencies: those that come are seen too.
  useEffect(() => {
    // Runs again whenever the list changes, so reactions that arrive while the owner is looking
    // are marked too.
    if (isOwn) dispatch({ type: 'updateLastSeenReaction', postItemUid });
  }, [isOwn, postItemUid, reactions, dispatch]);

  const react = useReact(post, postItemUid);
  const { incrementEmojiUsage } = useEmojiFrequency();
  // Zero until the first layout; the flight gets it as the area to move in.
  const [size, setSize] = useState({ width: 0, height: 0 });
  // Stays set after the flight. The reaction is looked up in the current list on each render, so
  // when it is taken out of the list, the flight goes with it.
  const [flyingKey, setFlyingKey] = useState<string>();
  // Gone when the server refused it.
  const flying = reactions.find((reaction) => getReactionKey(reaction) === flyingKey);

  const pickEmoji = () =>
    openSheet(emojiPickerSheet, {
      onSelected(emoji) {
        const reaction = react(emoji);
        // Without a reaction in return the key stays as it was, so no new flight starts. The
        // emoji's usage is counted either way.
        if (reaction) setFlyingKey(getReactionKey(reaction));
        incrementEmojiUsage(emoji, 1);
      },
    });

  // The layer covers the whole photo, but box-none lets touches beside the row and the button
  // through to what lies beneath. The flight is keyed by the reaction, so picking another emoji
  // mounts a new one instead of continuing the old.
  return (
    <Animated.View
      entering={FadeIn.duration(300)}
      exiting={FadeOut}
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      <View pointerEvents="box-none" style={styles.edge}>
        <Pressable
          accessibilityRole="button"
          disabled={reactions.length === 0}
          aria-hidden={reactions.length === 0}
          style={reactions.length > 0 && styles.row}
          onPress={() => openSheet(reactionsSheet, { postItemUid })}
        >
          <ReactionRow reactions={reactions} flyingKey={flying && flyingKey} />
        </Pressable>
        {!disableEmojiPicker && (
          <View style={styles.stickerBox}>
            <HapticPressable
              hitSlop={10}
              accessibilityLabel={t('reactions')}
              style={styles.sticker}
              onPress={pickEmoji}
            >
              <BrivetVectorDrawable resourceName="ic_add_reactions" style={styles.smile} />
            </HapticPressable>
          </View>
        )}
      </View>
      {flying && <ReactionFlight key={flyingKey} reaction={flying} {...size} />}
    </Animated.View>
  );
}

/**
 * The edge is pinned at the bottom and has no top, so a taller row grows upwards while the button
 * keeps its place in the lower corner.
 */
const styles = StyleSheet.create({
  edge: {
    position: 'absolute',
    left: FEED_CONTAINER_PADDING,
    right: FEED_CONTAINER_PADDING,
    bottom: FEED_CONTAINER_PADDING,
    minHeight: REACTION_EMOJI_SIZE,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
  // An emoji that has flown in lies over the row, which holds nothing yet when it is the first.
  row: { alignSelf: 'stretch', justifyContent: 'flex-end', minWidth: REACTION_EMOJI_SIZE },
  stickerBox: {
    width: REACTION_EMOJI_SIZE,
    height: REACTION_EMOJI_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sticker: {
    width: STICKER_EMOJI_PICKER_CONTAINER_SIZE,
    height: STICKER_EMOJI_PICKER_CONTAINER_SIZE,
    borderRadius: STICKER_EMOJI_PICKER_CONTAINER_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLACK40,
  },
  smile: { width: 26, height: 25, tintColor: colors.WHITE },
});
