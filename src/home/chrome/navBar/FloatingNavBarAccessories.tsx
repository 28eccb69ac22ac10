/*
 * Draws the round buttons beside the nav bar: the gallery on the left, and on the right the
 * history's overflow button in one slot with the button for a new conversation. Both history
 * buttons pass through the same fade, which combines pager position, history progress, disabled
 * state and zoom into their look and hands part of that to a touch gate. Their actions and loading
 * state come from the chrome's hooks, so the elements can be constants.
 */
import { memo, type ReactNode } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';
import Reanimated, { type DerivedValue, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { t } from '../../../i18n/t';
import { useIsGroupCreationEnabled } from '../../../messaging/groups/GroupsProvider';
import {
  useHistoryButtonsDisabled,
  useHistoryGalleryActionRef,
  useHistoryOverflowLoading,
  useMiddleTabVisibility,
  useOpenHistoryOverflow,
} from '../../../navigation/HomeTabsChrome';
import { NAV_BAR_HEIGHT, NAV_BAR_VERTICAL_MARGIN } from '../../../navigation/navBarMetrics';
import { useIsCurrentScreen } from '../../../navigation/ScreenProvider';
import { colors } from '../../../ui/colors';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { useDimensions } from '../../../ui/useDimensions';
import { ChromeSurfaceBackground } from '../ChromeSurfaceBackground';
import { HOME_TAB } from '../navTabs';
import { TabTouchGate } from '../TabTouchGate';
import { useFade } from '../useFade';
import { useHistoryProgress } from '../useHistoryProgress';
import { useHistoryZoomFade } from '../useHistoryZoomFade';
import { useMotionState } from '../useMotionState';
import { usePagerInterpolation } from '../usePagerInterpolation';
import { CreateConversationAccessory } from './CreateConversationAccessory';
import { SideButton } from './SideButton';

/**
 * Pager positions around the home tab at 1, with 0.55 to either side: at 0.725 the opacity is 0.5
 * and the scale 0.9. The right end overlaps the start of the conversation button's range at 1.45,
 * so the two in the right slot crossfade briefly; at 1.5 each has an opacity of about 0.09.
 */
const NEAR_HOME = [0.45, 1, 1.55];
const OPACITIES = [0, 1, 0];
const SCALES = [0.8, 1, 0.8];
const HIDDEN_SCALE = 0.8;
const INTERACTIVE_THRESHOLD = 0.5;

/** The round buttons at the two ends of the nav bar. */
export const FloatingNavBarAccessories = memo(function FloatingNavBarAccessories({
  isInConversation,
}: {
  isInConversation: boolean;
}) {
  const { insets } = useDimensions();
  const isGroupCreationEnabled = useIsGroupCreationEnabled();

  // The bottom is the same inset and margin that the nav bar uses, which keeps the buttons level
  // with it. Change them together.
  return (
    <View style={[styles.row, { bottom: insets.bottom + NAV_BAR_VERTICAL_MARGIN }]}>
      <View style={styles.slot}>{galleryButton}</View>
      <View style={styles.slot}>
        {overflowButton}
        {isGroupCreationEnabled && <CreateConversationAccessory isInConversation={isInConversation} />}
      </View>
    </View>
  );
});

/** The buttons of the history come with its page, and go when it is empty, zoomed or turned into the grid. */
function HistoryButtonFade({ children }: { children: ReactNode }) {
  const near = usePagerInterpolation(NEAR_HOME, OPACITIES);
  const scale = usePagerInterpolation(NEAR_HOME, SCALES);
  const middleTabVisibility = useMiddleTabVisibility();
  // Both factors are React Native `Animated` values, so they are joined with `Animated.multiply`;
  // the Reanimated ones below need a separate inner view.
  const tabStyle = { opacity: Animated.multiply(near, middleTabVisibility), transform: [{ scale }] };

  const isGridOpen = useIsCurrentScreen('gallery');
  const isDisabled = useHistoryButtonsDisabled();
  // Either reason, disabled buttons or the open grid, fades them out, and both must be gone before
  // they return.
  const enabled = useFade(!isDisabled && !isGridOpen);
  const progress = useHistoryProgress();
  // Feeds both the look and the gate. Progress 0.8 while `enabled` is at 0.5 gives 0.4: still
  // faintly drawn, but no longer above the threshold for touches.
  const visibility = useDerivedValue(() => progress.value * enabled.value);
  const zoomFade = useHistoryZoomFade();
  // The scale follows `enabled` alone, from 0.8 to 1, so scrolling into the history changes the
  // opacity without resizing the button.
  const historyStyle = useAnimatedStyle(() => ({
    opacity: visibility.value * zoomFade.value,
    transform: [{ scale: HIDDEN_SCALE + (1 - HIDDEN_SCALE) * enabled.value }],
  }));
  return (
    <HistoryButtonGate visibility={visibility}>
      <Animated.View style={tabStyle}>
        <Reanimated.View style={historyStyle}>{children}</Reanimated.View>
      </Animated.View>
    </HistoryButtonGate>
  );
}

/** Opens without drawing the button again. */
function HistoryButtonGate({
  visibility,
  children,
}: {
  visibility: DerivedValue<number>;
  children: ReactNode;
}) {
  // Turns a value that can change with each frame into one that flips only at the threshold. The
  // state it sets lives in this component, and `children` stays the same element, so React can
  // skip the button. The gate starts closed.
  const isMostlyShown = useDerivedValue(() => visibility.value > INTERACTIVE_THRESHOLD);
  return (
    <TabTouchGate tab={HOME_TAB} open={useMotionState(isMostlyShown, false)}>
      {children}
    </TabTouchGate>
  );
}

// Always the same elements: React doesn't draw them again when a chat opens.
const galleryButton = (
  <HistoryButtonFade>
    <GalleryButton />
  </HistoryButtonFade>
);
const overflowButton = (
  <HistoryButtonFade>
    <OverflowButton />
  </HistoryButtonFade>
);

function GalleryButton() {
  // The ref is read at the press, not during render, so the press runs whichever action is current
  // by then and does nothing while there is none.
  const galleryAction = useHistoryGalleryActionRef();
  return (
    <SideButton
      accessibilityLabel={t('history')}
      background={<ChromeSurfaceBackground />}
      style={styles.button}
      onPress={() => galleryAction.current?.()}
    >
      <BrivetVectorDrawable resourceName="ic_nav_gallery" style={styles.icon} />
    </SideButton>
  );
}

function OverflowButton() {
  const openHistoryOverflow = useOpenHistoryOverflow();
  const isLoading = useHistoryOverflowLoading();
  // One value drives both opacities, which add up to 1: a spinner at 0.3 leaves the icon at 0.7.
  // `hidesWhenStopped` is off so that the spinner stays drawn while it fades out after loading
  // ends; `aria-hidden` removes it for screen readers at once.
  const spinner = useFade(isLoading);
  const iconStyle = useAnimatedStyle(() => ({ opacity: 1 - spinner.value }));
  const spinnerStyle = useAnimatedStyle(() => ({ opacity: spinner.value }));
  return (
    <SideButton
      accessibilityLabel={t('more')}
      background={<ChromeSurfaceBackground />}
      style={styles.button}
      onPress={openHistoryOverflow}
    >
      <Reanimated.View style={iconStyle}>
        <BrivetVectorDrawable resourceName="ic_nav_share" style={styles.icon} />
      </Reanimated.View>
      <Reanimated.View aria-hidden={!isLoading} style={[styles.spinner, spinnerStyle]}>
        <ActivityIndicator
          accessibilityLabel={t('loading')}
          animating={isLoading}
          hidesWhenStopped={false}
          size="small"
          color={colors.WHITE80}
        />
      </Reanimated.View>
    </SideButton>
  );
}

/**
 * Row and slots are 'box-none', so touches between the buttons get through to what lies beneath.
 * The absolute spinner sits over the icon without moving it.
 */
const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: 20,
    right: 20,
    height: NAV_BAR_HEIGHT,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  slot: { width: NAV_BAR_HEIGHT, height: NAV_BAR_HEIGHT, pointerEvents: 'box-none' },
  button: {
    width: NAV_BAR_HEIGHT,
    height: NAV_BAR_HEIGHT,
    borderRadius: NAV_BAR_HEIGHT / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 24, height: 24 },
  spinner: { position: 'absolute' },
});
