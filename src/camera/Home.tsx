import { type ReactNode, useCallback, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NativeGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { CaptureOverlaysSection } from '../captions/CaptureOverlaysSection';
import { useOverlays } from '../captions/useOverlays';
import { logger } from '../core/logger';
import { endTrace } from '../core/traces';
import { t } from '../i18n/t';
import { showToast } from '../native/toast';
import { HomeCaptureStage } from '../navigation/captureStage';
import { NAV_BAR_RESERVED_HEIGHT } from '../navigation/navBarMetrics';
import { useCurrentScreen } from '../navigation/ScreenProvider';
import { logNavigationEntryPointTapped } from '../telemetry/events/app';
import { useBackButtonListener } from '../ui/useBackButtonListener';
import { useDimensions } from '../ui/useDimensions';
import type { BorderProgressBarHandle } from './BorderProgressBar';
import { CaptureSendButton, type CaptureSendButtonHandle } from './CaptureSendButton';
import { isNoValidDataError } from './cameraErrors';
import { type CaptureChoices, hasNoRecipient, isBusy, isFirstStage } from './capture';
import { CAPTURE_BUTTON_WIDTH_RATIO, UI_TRANSITION_DURATION } from './captureButtonConstants';
import { HomeBottomSection } from './HomeBottomSection';
import { HomeCamera } from './HomeCamera';
import { HomeFauxFlash } from './HomeFauxFlash';
import { HomeFriendsList } from './HomeFriendsList';
import type { ImageCropHandle } from './HomeImageCrop';
import { HomeMainLeftButton } from './HomeMainLeftButton';
import { type CameraFlipButtonHandle, HomeMainRightButton } from './HomeMainRightButton';
import { HomeMediaPreview } from './HomeMediaPreview';
import { useAnimateToStage } from './stageChoreography';
import { useCameraSetup } from './useCameraSetup';
import { useCaptionKeyboard } from './useCaptionKeyboard';
import { useCapture } from './useCapture';
import { useCaptureConditions } from './useCaptureConditions';
import { useOptimisticSend } from './useOptimisticSend';
import { usePageMotion } from './usePageMotion';
import { usePermissions } from './usePermissions';
import { usePhotoCapture } from './usePhotoCapture';
import { usePublishTabPosition } from './usePublishTabPosition';
import { useVideoRecording } from './useVideoRecording';
import { useVolumeKeys } from './useVolumeKeys';
import { ViewfinderControls } from './ViewfinderControls';
import { VIEWFINDER_RADIUS } from './viewfinderRadius';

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
  const { setCurrentScreen } = useCurrentScreen();
  usePublishTabPosition();

  const captureButtonRef = useRef<CaptureSendButtonHandle>(null);
  const progressBarRef = useRef<BorderProgressBarHandle>(null);
  const flipButtonRef = useRef<CameraFlipButtonHandle>(null);
  const previewRef = useRef<View>(null);
  const cropRef = useRef<ImageCropHandle>(null);

  const motion = usePageMotion(uiOpacity);
  const animateToStage = useAnimateToStage(motion);
  const onStageChange = useCallback(
    (stage: HomeCaptureStage) => {
      animateToStage(stage);
      setTopLevelScrollEnabled(stage === HomeCaptureStage.PRECAPTURE);
    },
    [animateToStage, setTopLevelScrollEnabled],
  );
  const { capture, getCapture, dispatch } = useCapture(onStageChange);
  const { stage, mediaToUpload } = capture;
  const isDisabled = isBusy(stage);
  const firstStage = isFirstStage(stage);

  const camera = useCameraSetup(stage);
  const permission = usePermissions();
  const { overlayItems } = useOverlays();

  const showViewfinder = useCallback(() => {
    captureButtonRef.current?.reset();
    progressBarRef.current?.reset();
    setCurrentScreen('camera');
  }, [setCurrentScreen]);

  const onCancelCapture = useCallback(() => {
    const { mediaToUpload: media } = getCapture();
    if (!dispatch({ type: 'cancelled' })) return;
    showViewfinder();
    setTimeout(() => {
      if (media && dispatch({ type: 'mediaHidden', media })) motion.overlayScrollProgress.value = 0;
    }, UI_TRANSITION_DURATION);
  }, [getCapture, dispatch, showViewfinder, motion]);

  const onCaptureFailure = useCallback(
    (kind: 'photo' | 'video', cause: unknown) => {
      onCancelCapture();
      if (kind === 'video' && isNoValidDataError(cause)) {
        logger.warn('Video recording stopped before any frame was captured');
        return;
      }
      showToast(t(kind === 'photo' ? 'photo_capture_error' : 'video_recording_error'));
      logger.error(new Error(`${kind} capture error`, { cause }), `Home-${kind}Capture`);
    },
    [onCancelCapture],
  );

  const canCapture = useCaptureConditions({ permission, cameraRef: camera.cameraRef, presentFriendsSheet });
  const onCapture = usePhotoCapture({
    camera,
    canCapture,
    dispatch,
    onFailure: onCaptureFailure,
    fauxFlashOpacity: motion.fauxFlashOpacity,
  });
  const { onStartRecording, onStopRecording, onCancelRecording } = useVideoRecording({
    camera,
    canCapture,
    dispatch,
    onFailure: onCaptureFailure,
    onCancelCapture,
    onTimeLimit: useCallback(() => {
      progressBarRef.current?.reset();
      captureButtonRef.current?.releaseLongPressFromTimeout();
    }, []),
  });
  const onSendPress = useOptimisticSend({ getCapture, dispatch, camera, motion, cropRef, showViewfinder });

  const onMediaLoadEnd = useCallback(() => {
    if (!dispatch({ type: 'mediaLoaded' })) return;
    endTrace('capture-preview');
    endTrace('capture-full');
    setCurrentScreen('capture');
  }, [dispatch, setCurrentScreen]);

  useVolumeKeys({ stage, cameraType: camera.cameraType, captureButtonRef, mainScrollViewScrollOffset });
  useBackButtonListener(
    useCallback(() => {
      onCancelRecording();
      return true;
    }, [onCancelRecording]),
    stage !== HomeCaptureStage.POSTCAPTURE && stage !== HomeCaptureStage.VIDEO_RECORDING,
  );

  const choose = useMemo(() => {
    const setter =
      <Key extends keyof CaptureChoices>(key: Key) =>
      (value: CaptureChoices[Key]) =>
        void dispatch({ type: 'chosen', choices: { [key]: value } });
    return {
      friends: setter('selectedFriends'),
      group: setter('selectedGroupId'),
      overlay: setter('overlayIndex'),
      caption: setter('textCaption'),
      captionInput: setter('textCaptionInputVisible'),
      captionLines: setter('textCaptionLinesCount'),
    };
  }, [dispatch]);

  useCaptionKeyboard({
    isActive: stage === HomeCaptureStage.POSTCAPTURE,
    previewRef,
    motion,
    onHide: useCallback(() => choose.captionInput(false), [choose]),
  });

  const pageStyle = useAnimatedStyle(() => ({
    opacity: motion.wholeScreenOpacity.value,
    transform: [{ scale: motion.wholeScreenScale.value }],
  }));
  const squareStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -motion.imageYOffset.value }],
  }));
  const uiStyle = useAnimatedStyle(() => ({ opacity: motion.uiOpacity.value }));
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
          <HomeCamera
            {...permission}
            device={camera.device}
            zoomProps={camera.zoomProps}
            cameraRef={camera.cameraRef}
            cameraTransitionViewVisibility={camera.cameraTransitionViewVisibility}
            cameraPosition={camera.cameraPosition}
            cameraType={camera.cameraType}
            photoOutput={camera.photoOutput}
            videoOutput={camera.videoOutput}
            exposureBias={camera.exposureBias}
            torchMode={camera.torchMode}
            onFlipCameraPress={camera.onFlipCameraPress}
            onFlipComplete={useCallback(() => flipButtonRef.current?.spin(), [])}
            scrollToTop={scrollToTop}
          />
          <HomeMediaPreview
            ref={previewRef}
            cropRef={cropRef}
            disabled={isDisabled}
            mediaToUpload={mediaToUpload}
            onMediaLoadEnd={onMediaLoadEnd}
            onVideoError={useCallback((error) => onCaptureFailure('video', error), [onCaptureFailure])}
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
          <ViewfinderControls
            isTouchable={firstStage && !isDisabled}
            camera={camera}
            motion={motion}
            progressBarRef={progressBarRef}
          />
        </Animated.View>

        <View style={{ height: isVerticallyShort ? 20 : 36 }} />
        <View style={styles.buttonRow}>
          <Animated.View style={uiStyle}>
            <HomeMainLeftButton
              {...sideButtonProps}
              isDisabled={isDisabled}
              onCancelCapture={onCancelCapture}
            />
          </Animated.View>
          <CaptureSendButton
            ref={captureButtonRef}
            mode={firstStage ? 'capture' : 'send'}
            buttonSize={pageHeight * CAPTURE_BUTTON_WIDTH_RATIO}
            cameraType={camera.cameraType}
            isLoading={stage === HomeCaptureStage.MEDIA_PROCESSING}
            isRecording={stage === HomeCaptureStage.VIDEO_RECORDING}
            maximumDuration={camera.recordingConfig.maximumDuration}
            progressBarRef={progressBarRef}
            onCapture={onCapture}
            onStartRecording={onStartRecording}
            onStopRecording={onStopRecording}
            onCancelRecording={onCancelRecording}
            onSendPress={onSendPress}
            isSendDisabled={hasNoRecipient(capture)}
          />
          <Animated.View style={uiStyle}>
            <HomeMainRightButton
              {...sideButtonProps}
              isDisabled={isDisabled || permission.hasCameraPermission === null}
              onFlipCameraPress={camera.onFlipCameraPress}
              flipButtonRef={flipButtonRef}
            />
          </Animated.View>
        </View>

        <Animated.View pointerEvents={isDisabled ? 'none' : 'auto'} style={[styles.bottom, uiStyle]}>
          <Layer isTouchable={firstStage} style={firstStageOpacityStyle}>
            <HomeBottomSection
              mainScrollViewScrollOffset={mainScrollViewScrollOffset}
              onHistoryPress={useCallback(() => {
                logNavigationEntryPointTapped('history');
                scrollToHistory();
              }, [scrollToHistory])}
            />
            <View style={{ height: NAV_BAR_RESERVED_HEIGHT }} />
          </Layer>
          <Layer isTouchable={!firstStage} style={secondStageOpacityStyle}>
            <HomeFriendsList
              selectedFriends={capture.selectedFriends}
              selectedGroupId={capture.selectedGroupId}
              setSelectedFriends={choose.friends}
              setSelectedGroupId={choose.group}
            />
          </Layer>
        </Animated.View>
      </Animated.View>
      <HomeFauxFlash opacity={motion.fauxFlashOpacity} />
    </>
  );
}

interface LayerProps {
  isTouchable: boolean;
  style: object;
  children: ReactNode;
}

const Layer = ({ isTouchable, style, children }: LayerProps) => (
  <Animated.View pointerEvents={isTouchable ? 'auto' : 'none'} style={[StyleSheet.absoluteFill, style]}>
    {children}
  </Animated.View>
);

const styles = StyleSheet.create({
  square: { alignSelf: 'center', aspectRatio: 1, borderRadius: VIEWFINDER_RADIUS, overflow: 'hidden' },
  buttonRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  bottom: { flex: 1 },
});
