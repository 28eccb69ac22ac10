/*
 * Stacks the headers of the three tabs on one spot and crossfades them as the pager moves, with
 * the account button above them all. FloatingHeader holds the outer fade and scale, HeaderGate
 * decides about touches, and TabHeaders turns the pager position into an opacity and a scale for
 * each tab. Most of the movement runs through animated values, so swiping and dimming needn't
 * render the headers again. Looks and touches are worked out apart from the same sources, so a new
 * reason to hide the header belongs in both useHeaderStyle and HeaderGate.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import Reanimated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { AfterFirstScreen } from '../../../core/AfterFirstScreen';
import { t } from '../../../i18n/t';
import { TouchGate } from '../../../native/TouchGate';
import {
  useActiveTabIndex,
  useHistoryZoomOpacity,
  useMiddleTabVisibility,
  useReplyDimOpacity,
  useReplyOpen,
  useSurfaceScale,
  useTopLevelHeaderOpacity,
  useVerticalScrollOffset,
} from '../../../navigation/HomeTabsChrome';
import { useAuthState } from '../../../session/AuthProvider';
import { useCurrentUser } from '../../../session/CurrentUserProvider';
import { QrCodeDiscoveryTooltip } from '../../../sharing/QrCodeDiscoveryTooltip';
import { useQrCodeDiscoveryTooltip } from '../../../sharing/useQrCodeDiscoveryTooltip';
import { logNavigationEntryPointTapped } from '../../../telemetry/events/app';
import { AvatarV2InnerCircle } from '../../../ui/avatars/AvatarV2InnerCircle';
import { HapticPressable } from '../../../ui/buttons/HapticPressable';
import { HEADER_HEIGHT, useDimensions } from '../../../ui/useDimensions';
import { HOME_TAB } from '../navTabs';
import { useCaptureDim } from '../useCaptureDim';
import { useFade } from '../useFade';
import { useHistoryZoomFade } from '../useHistoryZoomFade';
import { useMotionState } from '../useMotionState';
import { usePagerInterpolation } from '../usePagerInterpolation';
import { HomeTabHeader } from './HomeTabHeader';
import { ConversationTabHeader, JournalingTabHeader } from './TitleTabHeader';

/**
 * Shared by the avatar and the home tab's header, so that their sizes stay equal.
 */
const BUTTON_SIZE = 44;

/** The headers of the three tabs in one place, fading into each other, and the way to one's account. */
export const FloatingHeader = memo(function FloatingHeader({ hidden }: { hidden: boolean }) {
  // The insets are used as a style and set the edges of the absolute view, the bottom one
  // included. It can thus reach far below the headers, and box-none lets touches there through to
  // the page.
  const { insets } = useDimensions();
  return (
    <Reanimated.View pointerEvents="box-none" style={[styles.header, insets, useHeaderStyle(hidden)]}>
      <HeaderGate hidden={hidden}>{tabHeaders}</HeaderGate>
    </Reanimated.View>
  );
});

/**
 * Takes no props, which is what allows the single constant element below. Whatever it needs comes
 * from hooks, so only their changes draw it again. AccountButton comes last and so lies above the
 * three layers.
 */
function TabHeaders() {
  const { authUserId } = useAuthState();
  const verticalScrollOffset = useVerticalScrollOffset();
  const { journaling, home, conversations } = useTabHeaderMotion();
  return (
    <>
      <Animated.View pointerEvents="box-none" style={[styles.layer, { opacity: journaling.opacity }]}>
        <AfterFirstScreen>
          <JournalingTabHeader centerScale={journaling.scale} />
        </AfterFirstScreen>
      </Animated.View>
      <Animated.View pointerEvents="box-none" style={[styles.layer, { opacity: home.opacity }]}>
        <HomeTabHeader
          authUserId={authUserId}
          size={BUTTON_SIZE}
          modeTransition={verticalScrollOffset}
          centerScale={home.scale}
        />
      </Animated.View>
      <Animated.View pointerEvents="box-none" style={[styles.layer, { opacity: conversations.opacity }]}>
        <AfterFirstScreen>
          <ConversationTabHeader centerScale={conversations.scale} />
        </AfterFirstScreen>
      </Animated.View>
      <AccountButton tooltipOpacity={home.opacity} />
    </>
  );
}

/** Always the same element: React doesn't draw it again when the header comes and goes. */
const tabHeaders = <TabHeaders />;

/**
 * The ranges overlap between 0.45 and 0.55, and again between 1.45 and 1.55, so one title is
 * nearly gone before the next appears. At 0.5 the journaling header is at 1 - 0.5 / 0.55, about
 * 0.09, and the home header at 0.05 / 0.55, also about 0.09. Change the edge of one range and its
 * neighbour's has to follow.
 */
const JOURNALING = { positions: [0, 0.55], opacities: [1, 0], scales: [1, 0.8] };
const HOME = { positions: [0.45, 1, 1.55], opacities: [0, 1, 0], scales: [0.8, 1, 0.8] };
const CONVERSATIONS = { positions: [1.45, 2], opacities: [0, 1], scales: [0.8, 1] };

function useTabHeaderMotion() {
  // Dims the home header on top of the pager's fade. The scale is left alone, so the header fades
  // in place when the pager stands still.
  const middleTabVisibility = useMiddleTabVisibility();
  const homeOpacity = usePagerInterpolation(HOME.positions, HOME.opacities);
  return {
    journaling: {
      opacity: usePagerInterpolation(JOURNALING.positions, JOURNALING.opacities),
      scale: usePagerInterpolation(JOURNALING.positions, JOURNALING.scales),
    },
    home: {
      opacity: Animated.multiply(homeOpacity, middleTabVisibility),
      scale: usePagerInterpolation(HOME.positions, HOME.scales),
    },
    conversations: {
      opacity: usePagerInterpolation(CONVERSATIONS.positions, CONVERSATIONS.opacities),
      scale: usePagerInterpolation(CONVERSATIONS.positions, CONVERSATIONS.scales),
    },
  };
}

/** The header steps back for a capture, a zoomed moment and a reply. */
function useHeaderStyle(hidden: boolean) {
  // Opacities multiply, so reasons to step back can overlap without one undoing another. The scale
  // applies to the whole header, avatar included.
  const surfaceScale = useSurfaceScale();
  const captureDim = useCaptureDim(useTopLevelHeaderOpacity());
  const replyDimOpacity = useReplyDimOpacity();
  const zoomFade = useHistoryZoomFade();
  const visibility = useFade(!hidden);
  return useAnimatedStyle(() => ({
    opacity: visibility.value * captureDim.value * replyDimOpacity.value * zoomFade.value,
    transform: [{ scale: surfaceScale.value }],
  }));
}

/** Takes no touches while the header steps back. What lies in it isn't drawn again for that. */
function HeaderGate({ hidden, children }: { hidden: boolean; children: ReactNode }) {
  const captureDim = useCaptureDim(useTopLevelHeaderOpacity());
  const historyZoomOpacity = useHistoryZoomOpacity();
  // The two limits differ on purpose of timing: a capture closes the gate as soon as the dimming
  // begins, at 0.95 for instance, while a zoom closes it only once the opacity has reached 0. Only
  // a flip of the boolean matters here, not each frame, and true holds until the first value is
  // in.
  const isUndisturbed = useMotionState(
    useDerivedValue(() => historyZoomOpacity.value > 0 && captureDim.value >= 1),
    true,
  );
  const replyOpen = useReplyOpen();
  // Children arrive as the same element each time, so a change here renders the gate alone.
  return <TouchGate open={isUndisturbed && !hidden && !replyOpen}>{children}</TouchGate>;
}

/** The way to the account is there even when the profile can't be read. */
const NOBODY = {};

/**
 * The avatar stays in full on all three tabs; only the tooltip follows the home header's opacity.
 */
function AccountButton({ tooltipOpacity }: { tooltipOpacity: Animated.AnimatedMultiplication<number> }) {
  const navigation = useNavigation();
  const { currentUser } = useCurrentUser();
  const tooltip = useQrCodeDiscoveryTooltip('home_profile');
  // Dismisses the tooltip before leaving, and only if it is enabled, since opening the account is
  // what it points to.
  const openAccount = () => {
    logNavigationEntryPointTapped('settings');
    if (tooltip.isEnabled) tooltip.dismiss();
    navigation.navigate('AccountManagement');
  };
  // This box is as high as the header, taller than the avatar; box-none leaves the rest of it to
  // the headers beneath.
  return (
    <View pointerEvents="box-none" style={styles.account}>
      <View>
        <HapticPressable onPress={openAccount} accessibilityLabel={t('account')}>
          <AvatarV2InnerCircle contactOrUser={currentUser ?? NOBODY} innerCircleExactSize={BUTTON_SIZE} />
        </HapticPressable>
        {tooltip.isEnabled && (
          <Animated.View pointerEvents="none" style={[styles.tooltip, { opacity: tooltipOpacity }]}>
            <HomeTooltip isVisible={tooltip.isVisible} />
          </Animated.View>
        )}
      </View>
    </View>
  );
}

/**
 * A component of its own so that a change of tab renders the tooltip and not the whole account
 * button. Opacity alone would leave it marked visible on the other tabs.
 */
const HomeTooltip = ({ isVisible }: { isVisible: boolean }) => (
  <QrCodeDiscoveryTooltip
    isVisible={useActiveTabIndex() === HOME_TAB && isVisible}
    location="home_profile"
    extendsTo="left"
  />
);

const styles = StyleSheet.create({
  header: { position: 'absolute', left: 0, right: 0, zIndex: 2 },
  layer: { position: 'absolute', top: 0, left: 0, right: 0 },
  account: { position: 'absolute', top: 0, right: 25, height: HEADER_HEIGHT, justifyContent: 'center' },
  tooltip: StyleSheet.absoluteFill,
});
