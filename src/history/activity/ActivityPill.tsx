/*
 * Shows what friends did with a photo, and opens a sheet with the activities. ActivityPill gathers
 * those of the user's own moment and the reactions playing right now, cuts both down to friends
 * and passes them to the memoised Pill. Content then picks a single row: playing reactions come
 * first, then the loading sign, then the activity or the text for none. Refs hold on to the last
 * own moment and the last known senders, so that the pill doesn't empty while a friend's photo is
 * in view or another one loads.
 */
import { useIsFocused } from '@react-navigation/native';
import { useAtomValue } from 'jotai';
import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeIn, LinearTransition } from 'react-native-reanimated';
import { androidHapticsEnabled } from '../../core/remoteConfig/values';
import { useFriends } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import { useMomentActivity } from '../../moments/activity/useMomentActivity';
import type { MomentItem } from '../../moments/feed/historyItems';
import { impact } from '../../native/haptics';
import { useIsCurrentScreen } from '../../navigation/ScreenProvider';
import { logOpenedMomentActivity } from '../../telemetry/events/moments';
import { Ripple, useRipple } from '../../ui/buttons/Ripple';
import { usePressTilt } from '../../ui/buttons/usePressTilt';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { closeSheet, isSheetOpen, openSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { activeReactionsToPlayAtom } from './activeReactions';
import { type Activity, describeReactions, getSenders } from './describeActivity';
import { reactionSheet } from './ReactionBottomSheet';
import { StackedAvatars } from './StackedAvatars';
import { useFriendName } from './useFriendName';
import { useLastingLoad } from './useLastingLoad';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

const MIN_HEIGHT = 50;
const GIVE = { scale: 0.96, tilt: 8, perspective: 400 };

interface Props {
  /** Missing while a friend's is in view. */
  ownMoment: MomentItem | undefined;
}

/** Tells what friends did with a photo of the user's own, and opens the list of them. */
export const ActivityPill = ({ ownMoment }: Props) => (
  <Pill
    {...useFriendActivity(ownMoment)}
    momentUid={ownMoment?.canonical_uid}
    playing={useFromFriends(useAtomValue(activeReactionsToPlayAtom)?.reactions)}
  />
);

interface PillProps {
  momentUid: string | null | undefined;
  activities: readonly Activity[];
  isLoading: boolean;
  /** What flies over the photo right now. */
  playing: readonly Activity[];
}

const Pill = memo(function Pill({ momentUid, activities, isLoading, playing }: PillProps) {
  // Decides whether the pill can be pressed, whose avatars it shows and which number is logged on
  // opening.
  const senders = useMemo(() => getSenders(activities), [activities]);
  useOpenSheet(momentUid, activities);

  // Zero until the first layout. The ripple is twice as wide as the pill's diagonal, so that it
  // reaches the far corner from a press in any other: a pill of 120 by 50 has a diagonal of 130
  // and gets a ripple of 260.
  const [size, setSize] = useState({ width: 0, height: 0 });
  const tilt = usePressTilt(GIVE);
  const ripple = useRipple(450);
  const open = () => {
    if (androidHapticsEnabled()) impact('light');
    // Hands over the activities known at the press; useOpenSheet passes on later ones while the
    // sheet is open.
    openSheet(reactionSheet, { activities });
    logOpenedMomentActivity(String(senders.length));
  };
  return (
    <View pointerEvents="box-none" style={styles.place}>
      <AnimatedPressable
        accessibilityRole="button"
        disabled={senders.length === 0}
        layout={LinearTransition.duration(160).easing(Easing.out(Easing.quad))}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        onPressIn={(event) => {
          tilt.press(event, size);
          ripple.start(event.nativeEvent.locationX, event.nativeEvent.locationY);
        }}
        onPressOut={tilt.release}
        onPress={open}
        style={[styles.pill, tilt.style]}
      >
        <Ripple motion={ripple.motion} diameter={2 * Math.hypot(size.width, size.height)} maxOpacity={0.15} />
        <Content playing={playing} isLoading={isLoading} senders={senders} />
      </AnimatedPressable>
    </View>
  );
});

interface ContentProps extends Pick<PillProps, 'playing' | 'isLoading'> {
  senders: readonly string[];
}

function Content({ playing, isLoading, senders }: ContentProps) {
  const getName = useFriendName();
  const showsLoading = useLastingLoad(isLoading);
  // What is known of the photo before stays in sight until more is known of this one.
  const known = useRef(senders);
  // Written during the render, so that the row below shows the new senders in the same pass.
  // During a load the ref is left alone and keeps the earlier ones.
  if (!isLoading) known.current = senders;

  if (playing.length > 0) {
    return (
      <Row key="unplayed">
        <StackedAvatars userUids={getSenders(playing)} disableAnimations />
        <PillLabel>{describeReactions(playing, getName)}</PillLabel>
      </Row>
    );
  }
  // Goes by useLastingLoad and not by isLoading itself. In a load for which that hook gives false,
  // the row below shows the senders kept in the ref.
  if (showsLoading) {
    return (
      <Row key="loading" isDim>
        <ActivityIndicator size="small" color={colors.WHITE} />
        <PillLabel>{t('loading')}</PillLabel>
      </Row>
    );
  }
  const hasActivity = known.current.length > 0;
  return (
    <Row key={hasActivity ? 'activity' : 'empty'} isDim={!hasActivity}>
      <BrivetVectorDrawable resourceName="ic_activity_sparkles" style={styles.sparkles} />
      <PillLabel>{hasActivity ? t('activity') : t('no_activity_yet')}</PillLabel>
      {hasActivity && <StackedAvatars userUids={known.current} disableExitAnimations />}
    </Row>
  );
}

/**
 * Two views, because both the fade and the dimming set the opacity: on a single one the entering
 * animation could override the 0.8. Content gives each kind of row its own key, so a change of
 * kind mounts a new row and fades it in, while a change within a kind updates the row in place.
 */
const Row = ({ isDim = false, children }: { isDim?: boolean; children: React.ReactNode }) => (
  <Animated.View entering={FadeIn.duration(140)}>
    <View style={[styles.row, isDim && styles.dim]}>{children}</View>
  </Animated.View>
);

const PillLabel = ({ children }: { children: string }) => (
  <BrivetText
    weight={700}
    fontSize={16}
    lineHeight={19.2}
    color="WHITE80"
    numberOfLines={1}
    style={styles.label}
  >
    {children}
  </BrivetText>
);

/** Only people whom the user sees elsewhere in the app. */
function useFromFriends(activities: readonly Activity[] = none) {
  // Has the uids as its keys, so the filter is a plain lookup, and a sender who is hidden or no
  // friend drops out.
  const { friendsMinusHidden } = useFriends();
  return useMemo(() => {
    const fromFriends = activities.filter(({ senderUid }) => senderUid in friendsMinusHidden);
    // The filter makes a new array even when nothing is left. Returning the shared empty one keeps
    // the props equal, so that Pill's memo holds and its effects don't run for nothing.
    return fromFriends.length > 0 ? fromFriends : none;
  }, [activities, friendsMinusHidden]);
}
/**
 * May stand below the function that uses it, as the default is read only at a call, when the
 * module has long been loaded.
 */
const none: readonly Activity[] = [];

/** While a friend's photo is in view, the pill fades away with what it said of the last own one. */
function useFriendActivity(ownMoment: MomentItem | undefined) {
  // Holds the last own moment. Until there has been one, the uid is null and the query stays
  // disabled.
  const held = useRef(ownMoment);
  if (ownMoment) held.current = ownMoment;
  // Null for one that is still on its way to the server: nobody can have seen it.
  const momentUid = held.current?.canonical_uid ?? null;
  const isHistoryOpen = useIsCurrentScreen('history');
  const isInFront = useIsFocused();
  // The uid comes from the held moment, but isInView asks ownMoment: a photo that has left the
  // view still supplies its activities, yet no longer counts as being looked at.
  const { allActivities, isLoading } = useMomentActivity({
    momentUid,
    isEnabled: momentUid !== null,
    isInView: Boolean(ownMoment?.canonical_uid) && isHistoryOpen && isInFront,
  });
  return { activities: useFromFriends(allActivities), isLoading };
}

/** Who comes while the list is open joins it. It goes with the photo, when another one takes its place. */
function useOpenSheet(momentUid: PillProps['momentUid'], activities: readonly Activity[]) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: closes the list of the photo that was in view.
  useEffect(() => () => closeSheet(reactionSheet), [momentUid]);
  // The check keeps new activity from opening a sheet that the user hasn't asked for.
  useEffect(() => {
    if (isSheetOpen(reactionSheet)) openSheet(reactionSheet, { activities });
  }, [activities]);
}

/**
 * The radius is far more than half the pill's least height of 50, which makes its ends fully
 * round, and the hidden overflow cuts the ripple to that shape.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingHorizontal: 16 },
  pill: {
    flexShrink: 1,
    paddingHorizontal: 18,
    borderRadius: 150,
    backgroundColor: colors.DARK_GRAY,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: MIN_HEIGHT },
  dim: { opacity: 0.8 },
  sparkles: { width: 20, height: 20, opacity: 0.8 },
  label: { flexShrink: 1 },
});
