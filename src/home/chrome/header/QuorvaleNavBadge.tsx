/*
 * Draws the small mark over the entrance to the weekly posts. Hooks gather the state of the week,
 * `getQuorvaleBadge` reduces it to one kind or null, and that kind picks a plus disc or a text
 * bubble. Both shapes pop in with `usePopIn` when mounted and leave with `POP_OUT`.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { t } from '../../../i18n/t';
import {
  useQuorvaleHasUnseenFriendPosts,
  useQuorvalePostsAreLoading,
  useQuorvaleProfilePost,
  useQuorvaleSeenPostsHydrated,
  useQuorvaleUnseenCount,
} from '../../../quorvale/QuorvaleProvider';
import { useQuorvaleBannerConfig } from '../../../quorvale/useQuorvaleBannerConfig';
import { useAuthState } from '../../../session/AuthProvider';
import { useCameraThemeProps } from '../../../ui/cameraThemes';
import { colors } from '../../../ui/colors';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { BrivetText } from '../../../ui/text/BrivetText';
import { getLineHeight } from '../../../ui/text/textMetrics';
import { usePopIn } from '../../../ui/usePopIn';
import { getCountFontSize, getCountText } from '../countText';
import { POP, POP_OUT } from '../pop';
import { getQuorvaleBadge } from './getQuorvaleBadge';
import { useAddPostWindowActive } from './useAddPostWindowActive';

/** On the entrance to the weekly posts: why to open them now. */
export function QuorvaleNavBadge() {
  const { authUserId } = useAuthState();
  // The hooks in this object run on every render and in the same order, ahead of the returns
  // below. Moving one behind a condition would break React's rule for hooks.
  const badge = getQuorvaleBadge({
    isLoading: useQuorvalePostsAreLoading(),
    isSeenReady: useQuorvaleSeenPostsHydrated(),
    hasUnseenFriendPosts: useQuorvaleHasUnseenFriendPosts(),
    hasOwnPost: useQuorvaleProfilePost() !== null,
    unseenCount: useQuorvaleUnseenCount(),
    isAddPostWindowActive: useAddPostWindowActive(useQuorvaleBannerConfig(authUserId)),
  });
  if (badge?.kind === 'plus') return <PlusBadge />;
  // This and the count below return the same component in the same place, so React keeps the
  // bubble mounted when one turns into the other: the text changes and the layout transition
  // animates the new width. A change to or from the plus mounts a new component, which pops in.
  if (badge?.kind === 'new') return <BubbleBadge text={t('new').toUpperCase()} fontSize={10} />;
  if (badge?.kind === 'count') {
    return <BubbleBadge text={getCountText(badge.count)} fontSize={getCountFontSize(badge.count)} />;
  }
  return null;
}

function PlusBadge() {
  return (
    <Animated.View key="plus" exiting={POP_OUT} style={[styles.plus, usePopIn(true, POP)]}>
      <BrivetVectorDrawable resourceName="ic_plus" style={styles.plusIcon} />
    </Animated.View>
  );
}

/**
 * Tail and pill share the accent colour and read as one shape; the tail is drawn first, so the
 * pill covers where they meet.
 */
function BubbleBadge({ text, fontSize }: { text: string; fontSize: number }) {
  const entrance = usePopIn(true, POP);
  const { accent, accentLabel } = useCameraThemeProps();
  return (
    <Animated.View
      exiting={POP_OUT}
      layout={LinearTransition.springify().duration(450).dampingRatio(0.7)}
      style={entrance}
    >
      <BrivetVectorDrawable
        resourceName="ic_quorvale_badge_tail"
        style={[styles.tail, { tintColor: accent }]}
      />
      <View style={[styles.pill, { backgroundColor: accent }]}>
        <BrivetText
          variant="caption2"
          weight={700}
          numberOfLines={1}
          textAlign="center"
          fontSize={fontSize}
          lineHeight={getLineHeight(fontSize)}
          style={{ color: accentLabel }}
        >
          {text}
        </BrivetText>
      </View>
    </Animated.View>
  );
}

/**
 * The pill's `minWidth` equals its height, so a short text gives a circle. The padding takes 12 of
 * those 20, and text wider than 8 stretches it.
 */
const styles = StyleSheet.create({
  plus: {
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.GOLD_PRIMARY,
  },
  plusIcon: { width: 10, height: 10, tintColor: colors.BLACK },
  tail: { position: 'absolute', right: -2.5, bottom: -2.5, width: 12.5, height: 22.5 },
  pill: {
    minWidth: 20,
    height: 20,
    borderRadius: 10,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
