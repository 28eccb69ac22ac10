import { Suspense, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NativeGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { CaptureOverlaysSection } from '../captions/editors/CaptureOverlaysSection';
import { OverlayDots } from '../captions/editors/OverlayDots';
import { useOverlays } from '../captions/editors/useOverlays';
import { lazyPart } from '../core/lazyPart';
import { TouchGate } from '../native/TouchGate';
import { HomeCaptureStage } from '../navigation/captureStage';
import { NAV_BAR_RESERVED_HEIGHT } from '../navigation/navBarMetrics';
import { logNavigationEntryPointTapped } from '../telemetry/events/app';
import { useDimensions } from '../ui/useDimensions';
import { isBusy, isFirstStage } from './capture/capture';
import { useCaptureFlow } from './capture/useCaptureFlow';
import { CaptureSendButton, type CaptureSendButtonHandle } from './captureButton/CaptureSendButton';
import { CAPTURE_BUTTON_WIDTH_RATIO } from './captureButton/captureButtonConstants';
import { useVolumeKeys } from './captureButton/useVolumeKeys';
import { HomeBottomSection } from './HomeBottomSection';
import type { CameraFlipButtonHandle } from './HomeCameraFlipButton';
import { HomeFauxFlash } from './HomeFauxFlash';
import type { ImageCropHandle } from './HomeImageCrop';
import { HomeMainLeftButton } from './HomeMainLeftButton';
import { HomeMainRightButton } from './HomeMainRightButton';
import { HomeMediaPreview } from './HomeMediaPreview';
import { HomeFriendsList } from './recipients/HomeFriendsList';
import { hasNoRecipient } from './recipients/recipients';
import { StageLayer } from './StageLayer';
import { useCaptionKeyboard } from './useCaptionKeyboard';
import { usePageMotion } from './usePageMotion';
import { usePublishTabPosition } from './usePublishTabPosition';
import type { BorderProgressBarHandle } from './viewfinder/BorderProgressBar';
import { HomeCamera } from './viewfinder/HomeCamera';
import { useCameraSetup } from './viewfinder/useCameraSetup';
import { usePermissions } from './viewfinder/usePermissions';
import { ViewfinderControls } from './viewfinder/ViewfinderControls';
import { VIEWFINDER_RADIUS } from './viewfinder/viewfinderRadius';

const OverlaySheet = lazyPart(async () => (await import('../captions/editors/OverlaySheet')).OverlaySheet);

export interface HomeProps {
  /** Opacity of the controls under the viewfinder. */
  uiOpacity: SharedValue<number>;
  /** 0 while the camera page is in full view, the screen's height on the history page. */
  mainScrollViewScrollOffset: SharedValue<number>;
  /** The pager's own gesture, for those that have to get along with it. */
  presentScrollGesture: NativeGesture;
  setTopLevelScrollEnabled(enabled: boolean): void;
  scrollToTop(): void;
  scrollToHistory(): void;
  presentFriendsSheet(): void;
}

/** The camera page: from the live viewfinder to the photo on its way to friends. */
export function Home({
  uiOpacity,
  mainScrollViewScrollOffset,
  presentScrollGesture,
  setTopLevelScrollEnabled,
  scrollToTop,
  scrollToHistory,
  presentFriendsSheet,
}: HomeProps) {
  const { appHeight, cameraWidth, headerHeight, isVerticallyShort, insets } = useDimensions();
  const pageHeight = appHeight - insets.top - insets.bottom;
  usePublishTabPosition();

  const captureButtonRef = useRef<CaptureSendButtonHandle>(null);
  const progressBarRef = useRef<BorderProgressBarHandle>(null);
  const flipButtonRef = useRef<CameraFlipButtonHandle>(null);
  const previewRef = useRef<View>(null);
  const cropRef = useRef<ImageCropHandle>(null);

  const motion = usePageMotion(uiOpacity);
  const camera = useCameraSetup();
  const permission = usePermissions();
  const { overlayItems, overlayItemsConfig } = useOverlays();
  const [overlaySheetVisible, setOverlaySheetVisible] = useState(false);
  const { capture, choose, ...flow } = useCaptureFlow({
    camera,
    overlayItems,
    permission,
    motion,
    captureButtonRef,
    cropRef,
    setTopLevelScrollEnabled,
    presentFriendsSheet,
  });
  const { stage, mediaToUpload } = capture;
  const isDisabled = isBusy(stage);
  const firstStage = isFirstStage(stage);
  // While somebody writes, these are out of sight, and a finger there only means to end the writing.
  const areControlsDisabled = isDisabled || capture.textCaptionInputVisible;

  useVolumeKeys({ stage, cameraType: camera.cameraType, captureButtonRef, mainScrollViewScrollOffset });
  useCaptionKeyboard({
    isActive: stage === HomeCaptureStage.POSTCAPTURE,
    previewRef,
    motion,
    setCaptionInputVisible: choose.captionInput,
  });
  const spinFlipButton = useCallback(() => flipButtonRef.current?.spin(), []);
  const onHistoryPress = useCallback(() => {
    logNavigationEntryPointTapped('history');
    scrollToHistory();
  }, [scrollToHistory]);

  const pageStyle = useAnimatedStyle(() => ({
    opacity: motion.wholeScreenOpacity.value,
    transform: [{ scale: motion.wholeScreenScale.value }],
  }));
  const squareStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -motion.imageYOffset.value }],
  }));
  const uiStyle = useAnimatedStyle(() => ({ opacity: motion.uiOpacity.value }));
  const dotsStyle = useAnimatedStyle(() => ({
    opacity: motion.overlayDotsOpacity.value * motion.uiOpacity.value,
  }));
  const firstStageOpacityStyle = useAnimatedStyle(() => ({ opacity: motion.controlsOpacity.value }));
  const secondStageOpacityStyle = useAnimatedStyle(() => ({ opacity: 1 - motion.controlsOpacity.value }));
  const sideButtonProps = { isFirstStage: firstStage, firstStageOpacityStyle, secondStageOpacityStyle };

  return (
    <>
      <Animated.View style={[{ height: pageHeight, marginTop: insets.top }, pageStyle]}>
        <View style={{ height: headerHeight }} />
        <Animated.View
          style={[styles.square, { width: cameraWidth, marginTop: isVerticallyShort ? 10 : 20 }, squareStyle]}
        >
          <HomeCamera {...permission} {...camera} onFlipComplete={spinFlipButton} scrollToTop={scrollToTop} />
          <HomeMediaPreview
            ref={previewRef}
            cropRef={cropRef}
            disabled={isDisabled}
            mediaToUpload={mediaToUpload}
            onMediaLoadEnd={flow.onMediaLoadEnd}
            onVideoError={flow.onVideoError}
          />
          <CaptureOverlaysSection
            mediaToUpload={mediaToUpload}
            captureOverlaysOpacity={motion.captureOverlaysOpacity}
            overlayItems={overlayItems}
            overlayIndex={capture.overlayIndex}
            setOverlayIndex={choose.overlay}
            overlayScrollProgress={motion.overlayScrollProgress}
            presentScrollGesture={presentScrollGesture}
            sendInProgress={isDisabled}
            textCaptionOverlayProps={{
              caption: capture.textCaption,
              setCaption: choose.caption,
              captionInputVisible: capture.textCaptionInputVisible,
              captionButtonOnPress: () => choose.captionInput(true),
              captionLinesCount: capture.textCaptionLinesCount,
              setCaptionLinesCount: choose.captionLines,
            }}
          />
          {permission.hasCameraPermission?.granted !== false && (
            <ViewfinderControls
              isTouchable={firstStage && !isDisabled}
              camera={camera}
              motion={motion}
              progressBarRef={progressBarRef}
            />
          )}
        </Animated.View>

        <Animated.View style={[styles.dots, { marginTop: isVerticallyShort ? 4 : 12 }, dotsStyle]}>
          <OverlayDots
            totalOverlays={overlayItems.length}
            overlayScrollProgress={motion.overlayScrollProgress}
          />
        </Animated.View>
        <View style={[styles.buttonRow, { marginTop: isVerticallyShort ? 0 : 8 }]}>
          <Animated.View style={uiStyle}>
            <HomeMainLeftButton
              {...sideButtonProps}
              isDisabled={areControlsDisabled}
              onCancelCapture={flow.onCancelCapture}
            />
          </Animated.View>
          <CaptureSendButton
            ref={captureButtonRef}
            mode={firstStage ? 'capture' : 'send'}
            buttonSize={pageHeight * CAPTURE_BUTTON_WIDTH_RATIO}
            cameraType={camera.cameraType}
            isLoading={
              stage === HomeCaptureStage.MEDIA_PROCESSING || stage === HomeCaptureStage.MEDIA_LOADING
            }
            isRecording={stage === HomeCaptureStage.VIDEO_RECORDING}
            maximumDuration={camera.recordingConfig.maximumDuration}
            progressBarRef={progressBarRef}
            onCapture={flow.onCapture}
            onStartRecording={flow.onStartRecording}
            onStopRecording={flow.onStopRecording}
            onCancelRecording={flow.onCancelRecording}
            onSendPress={flow.onSendPress}
            isSendDisabled={hasNoRecipient(capture)}
          />
          <Animated.View style={uiStyle}>
            <HomeMainRightButton
              {...sideButtonProps}
              isDisabled={areControlsDisabled || permission.hasCameraPermission === null}
              onFlipCameraPress={camera.onFlipCameraPress}
              flipButtonRef={flipButtonRef}
              setOverlaySheetVisible={setOverlaySheetVisible}
            />
          </Animated.View>
        </View>

        <Animated.View style={[styles.bottom, uiStyle]}>
          <TouchGate open={!areControlsDisabled} style={StyleSheet.absoluteFill}>
            <StageLayer isOpen={firstStage} opacityStyle={firstStageOpacityStyle}>
              <HomeBottomSection
                mainScrollViewScrollOffset={mainScrollViewScrollOffset}
                onHistoryPress={onHistoryPress}
              />
              <View style={{ height: NAV_BAR_RESERVED_HEIGHT }} />
            </StageLayer>
            <StageLayer isOpen={!firstStage} opacityStyle={secondStageOpacityStyle}>
              <HomeFriendsList
                selectedFriends={capture.selectedFriends}
                onRecipientPress={choose.recipient}
              />
            </StageLayer>
          </TouchGate>
        </Animated.View>
      </Animated.View>
      {!firstStage && (
        <Suspense>
          <OverlaySheet
            visible={overlaySheetVisible}
            setVisible={setOverlaySheetVisible}
            overlayItemsConfig={overlayItemsConfig}
            onOverlaySelected={choose.overlay}
          />
        </Suspense>
      )}
      <HomeFauxFlash opacity={motion.fauxFlashOpacity} />
    </>
  );
}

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
