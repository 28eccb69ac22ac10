/*
 * Lays out the camera page and ties its parts together. usePageMotion supplies the shared
 * animation values, useCameraSetup and usePermissions the state of the camera, and useCaptureFlow
 * takes all three and returns the handlers for the buttons. Refs go both to hooks and to
 * components, which lets a handler reach the shutter or the crop without a change of props. Home
 * has no selector on the capture itself: CaptureGate, CaptureStageWatcher and CaptureCaptions
 * subscribe instead, so a new stage needn't draw the whole page again.
 */
import { type ComponentProps, memo, useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NativeGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { OverlayDots } from '../captions/editors/OverlayDots';
import { overlaySheet } from '../captions/editors/OverlaySheet';
import { useOverlayItems, useOverlaysGetter } from '../captions/editors/OverlaysProvider';
import { AfterFirstScreen } from '../core/AfterFirstScreen';
import { NAV_BAR_RESERVED_HEIGHT } from '../navigation/navBarMetrics';
import { logNavigationEntryPointTapped } from '../telemetry/events/app';
import { openSheet } from '../ui/sheets/openSheets';
import { useDimensions } from '../ui/useDimensions';
import { CaptureCaptions } from './CaptureCaptions';
import { CaptureGate } from './CaptureGate';
import { CaptureStageWatcher } from './CaptureStageWatcher';
import { areControlsOpen } from './capture/capture';
import { useCaptureFlow } from './capture/useCaptureFlow';
import type { CaptureSendButtonHandle } from './captureButton/CaptureSendButton';
import { CAPTURE_BUTTON_WIDTH_RATIO } from './captureButton/captureButtonConstants';
import { HomeCaptureButton } from './captureButton/HomeCaptureButton';
import { useVolumeKeys } from './captureButton/useVolumeKeys';
import { HomeBottomSection } from './HomeBottomSection';
import type { CameraFlipButtonHandle } from './HomeCameraFlipButton';
import { HomeFauxFlash } from './HomeFauxFlash';
import { HomeHeader } from './HomeHeader';
import type { ImageCropHandle } from './HomeImageCrop';
import { HomeMainLeftButton } from './HomeMainLeftButton';
import { HomeMainRightButton } from './HomeMainRightButton';
import { HomeMediaPreview } from './HomeMediaPreview';
import { HomeFriendsList } from './recipients/HomeFriendsList';
import { StageLayer } from './StageLayer';
import { usePageMotion } from './usePageMotion';
import { usePublishTabPosition } from './usePublishTabPosition';
import type { BorderProgressBarHandle } from './viewfinder/BorderProgressBar';
import { HomeCamera } from './viewfinder/HomeCamera';
import { useCameraSetup } from './viewfinder/useCameraSetup';
import { usePermissions } from './viewfinder/usePermissions';
import { ViewfinderControls } from './viewfinder/ViewfinderControls';
import { VIEWFINDER_RADIUS } from './viewfinder/viewfinderRadius';

/**
 * Home is memoized and compares these one by one, so a parent that passes a new function at each
 * draw undoes that.
 */
export interface HomeProps {
  /** Opacity of the controls under the viewfinder. */
  uiOpacity: SharedValue<number>;
  /** 0 while the camera page is in full view, the screen's height on the history page. */
  mainScrollViewScrollOffset: SharedValue<number>;
  /** The pager's own gesture, for those that have to get along with it. */
  presentScrollGesture: NativeGesture;
  scrollToTop(): void;
  scrollToHistory(): void;
  presentFriendsSheet(): void;
}

/** The camera page: from the live viewfinder to the photo on its way to friends. What changes, its parts read. */
export const Home = memo(function Home({
  uiOpacity,
  mainScrollViewScrollOffset,
  presentScrollGesture,
  scrollToTop,
  scrollToHistory,
  presentFriendsSheet,
}: HomeProps) {
  const { appHeight, cameraWidth, headerHeight, isVerticallyShort, insets } = useDimensions();
  // The room between the insets: 800 high with insets of 40 and 20 leaves 740. The capture button
  // is sized from it too.
  const pageHeight = appHeight - insets.top - insets.bottom;
  usePublishTabPosition();

  const captureButtonRef = useRef<CaptureSendButtonHandle>(null);
  // Shared by the capture button and ViewfinderControls. The latter isn't drawn once the camera is
  // refused, so whoever uses the ref has to allow for null.
  const progressBarRef = useRef<BorderProgressBarHandle>(null);
  const flipButtonRef = useRef<CameraFlipButtonHandle>(null);
  const previewRef = useRef<View>(null);
  // Goes to the header, the preview and the capture flow, so that all three work with the same
  // crop.
  const cropRef = useRef<ImageCropHandle>(null);

  const motion = usePageMotion(uiOpacity);
  const camera = useCameraSetup();
  const permission = usePermissions();
  const getOverlays = useOverlaysGetter();
  // Has to follow the three hooks whose results it takes. choose holds the setters for what the
  // user picks, getCapture reads the capture on demand, and flow keeps the remaining handlers.
  const { choose, getCapture, ...flow } = useCaptureFlow({
    camera,
    permission,
    motion,
    captureButtonRef,
    cropRef,
    presentFriendsSheet,
  });

  useVolumeKeys({ getCapture, captureButtonRef, mainScrollViewScrollOffset });
  // Needs no dependencies, as the ref object stays the same and current is read only when the flip
  // completes. Nothing happens if the button isn't there at that moment.
  const spinFlipButton = useCallback(() => flipButtonRef.current?.spin(), []);
  // Logs the press before it scrolls. Its steady identity matters because HomeBottomSection is
  // memoized and would otherwise draw again with each draw of Home.
  const onHistoryPress = useCallback(() => {
    logNavigationEntryPointTapped('history');
    scrollToHistory();
  }, [scrollToHistory]);

  const { controlsOpacity } = motion;
  // Fades and scales the page as a whole. HomeFauxFlash is a sibling of that view, so neither
  // touches it.
  const pageStyle = useAnimatedStyle(() => ({
    opacity: motion.wholeScreenOpacity.value,
    transform: [{ scale: motion.wholeScreenScale.value }],
  }));
  // The sign is turned: an imageYOffset of 30 lifts the square by 30. As a transform it leaves the
  // layout alone, and the rows below stay where they are.
  const squareStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -motion.imageYOffset.value }],
  }));
  // Worn by the two side buttons and the bottom part but not by the capture button, which
  // therefore stays visible when these fade.
  const uiStyle = useAnimatedStyle(() => ({ opacity: motion.uiOpacity.value }));
  // The two opacities multiply, so 0.5 and 0.5 give 0.25, and either one at 0 hides the dots.
  const dotsStyle = useAnimatedStyle(() => ({
    opacity: motion.overlayDotsOpacity.value * motion.uiOpacity.value,
  }));

  // The header and the dots sit in boxes of fixed height outside AfterFirstScreen, so nothing
  // below them jumps when their contents arrive. An unknown camera permission is null, and
  // null?.granted gives undefined, which isn't false: the viewfinder's controls show until the
  // camera is refused, while the right button is disabled as long as the answer is missing. The
  // overlays are fetched by getOverlays inside the press, so the sheet opens with the current
  // ones. Both StageLayers share one gate and one place, the first for the viewfinder and the
  // second for the photo.
  return (
    <>
      <CaptureStageWatcher
        goBack={flow.goBack}
        previewRef={previewRef}
        motion={motion}
        setCaptionInputVisible={choose.captionInput}
      />
      <Animated.View style={[{ height: pageHeight, marginTop: insets.top }, pageStyle]}>
        <View style={{ height: headerHeight }}>
          <AfterFirstScreen>
            <HomeHeader motion={motion} cropRef={cropRef} />
          </AfterFirstScreen>
        </View>
        <Animated.View
          style={[styles.square, { width: cameraWidth, marginTop: isVerticallyShort ? 10 : 20 }, squareStyle]}
        >
          <HomeCamera {...permission} {...camera} onFlipComplete={spinFlipButton} scrollToTop={scrollToTop} />
          <HomeMediaPreview
            ref={previewRef}
            cropRef={cropRef}
            onMediaLoadEnd={flow.onMediaLoadEnd}
            onVideoError={flow.onVideoError}
            onPictureError={flow.onPictureError}
          />
          <AfterFirstScreen>
            <CaptureCaptions choose={choose} motion={motion} presentScrollGesture={presentScrollGesture} />
          </AfterFirstScreen>
          {permission.hasCameraPermission?.granted !== false && (
            <ViewfinderControls camera={camera} motion={motion} progressBarRef={progressBarRef} />
          )}
        </Animated.View>

        <Animated.View style={[styles.dots, { marginTop: isVerticallyShort ? 4 : 12 }, dotsStyle]}>
          <AfterFirstScreen>
            <Dots overlayScrollProgress={motion.overlayScrollProgress} />
          </AfterFirstScreen>
        </Animated.View>
        <View style={[styles.buttonRow, { marginTop: isVerticallyShort ? 0 : 8 }]}>
          <Animated.View style={uiStyle}>
            <HomeMainLeftButton
              controlsOpacity={controlsOpacity}
              onCameraRollPress={flow.onCameraRollPress}
              onCancelCapture={flow.onCancelCapture}
            />
          </Animated.View>
          <HomeCaptureButton
            ref={captureButtonRef}
            buttonSize={pageHeight * CAPTURE_BUTTON_WIDTH_RATIO}
            cameraType={camera.cameraType}
            maximumDuration={camera.recordingConfig.maximumDuration}
            progressBarRef={progressBarRef}
            onCapture={flow.onCapture}
            onStartRecording={flow.onStartRecording}
            onStopRecording={flow.onStopRecording}
            onCancelRecording={flow.onCancelRecording}
            onSendPress={flow.onSendPress}
          />
          <Animated.View style={uiStyle}>
            <HomeMainRightButton
              controlsOpacity={controlsOpacity}
              isDisabled={permission.hasCameraPermission === null}
              onFlipCameraPress={camera.onFlipCameraPress}
              flipButtonRef={flipButtonRef}
              openOverlaySheet={() =>
                openSheet(overlaySheet, {
                  overlayItemsConfig: getOverlays().overlayItemsConfig,
                  onOverlaySelected: choose.overlay,
                })
              }
            />
          </Animated.View>
        </View>

        <Animated.View style={[styles.bottom, uiStyle]}>
          <CaptureGate isOpen={areControlsOpen} style={StyleSheet.absoluteFill}>
            <StageLayer showsWith="viewfinder" controlsOpacity={controlsOpacity}>
              <HomeBottomSection
                mainScrollViewScrollOffset={mainScrollViewScrollOffset}
                onHistoryPress={onHistoryPress}
              />
              <View style={{ height: NAV_BAR_RESERVED_HEIGHT }} />
            </StageLayer>
            <StageLayer showsWith="photo" controlsOpacity={controlsOpacity}>
              <HomeFriendsList onPressFriend={choose.recipient} onPressGroup={choose.group} />
            </StageLayer>
          </CaptureGate>
        </Animated.View>
      </Animated.View>
      <HomeFauxFlash opacity={motion.fauxFlashOpacity} />
    </>
  );
});

/**
 * A component of its own, so that a change in the overlay items draws the dots again and not all
 * of Home.
 */
const Dots = (props: Pick<ComponentProps<typeof OverlayDots>, 'overlayScrollProgress'>) => (
  <OverlayDots totalOverlays={useOverlayItems().length} {...props} />
);

/**
 * The square takes its height from its width through aspectRatio, and overflow cuts the camera,
 * preview and captions to the rounded corners. The button row stops growing at 480, so on a screen
 * 800 wide the buttons stay together in the middle. bottom takes whatever height the rows above
 * leave.
 */
const styles = StyleSheet.create({
  square: { alignSelf: 'center', aspectRatio: 1, borderRadius: VIEWFINDER_RADIUS, overflow: 'hidden' },
  dots: { height: 16, alignItems: 'center', justifyContent: 'center' },
  buttonRow: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  bottom: { flex: 1 },
});
