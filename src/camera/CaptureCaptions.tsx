/*
 * Connects the state of the capture with the caption overlays. Values come in through
 * useCaptureSelector and edits go back through the setters in choose, so nothing is stored here.
 * The section gets one editor for each caption type and shows the one that overlayIndex and the
 * overlay items point it to. Each editor that needs capture state reads its own part in a
 * component of its own, which keeps those subscriptions out of CaptureCaptions.
 */
import { useMemo } from 'react';
import type { NativeGesture } from 'react-native-gesture-handler';
import { CaptureOverlaysSection } from '../captions/editors/CaptureOverlaysSection';
import { LocationCaptionOverlayWritePath } from '../captions/editors/location/LocationCaptionOverlayWritePath';
import { MusicCaptionOverlayWritePath } from '../captions/editors/music/MusicCaptionOverlayWritePath';
import { useOverlayItems } from '../captions/editors/OverlaysProvider';
import { ReviewCaptionOverlay } from '../captions/editors/review/ReviewCaptionOverlay';
import { TextCaptionOverlay } from '../captions/editors/TextCaptionOverlay';
import { WeatherCaptionOverlay } from '../captions/editors/weather/WeatherCaptionOverlay';
import { LocalCaptionType } from '../core/captionTypes';
import { MediaTypes } from '../core/mediaTypes';
import { areCaptionsOpen } from './capture/capture';
import { useCaptureSelector } from './capture/captureAtom';
import type { CaptureChoosers } from './capture/useCapture';
import type { PageMotion } from './usePageMotion';

/**
 * choose should keep its identity between draws, since the editors are made again whenever it
 * changes.
 */
interface Props {
  choose: CaptureChoosers;
  motion: PageMotion;
  presentScrollGesture: NativeGesture;
}

/** The captions to choose from, laid over the captured photo. */
export function CaptureCaptions({ choose, motion, presentScrollGesture }: Props) {
  // While choose stays the same, these elements do too, and React can skip them when
  // CaptureCaptions draws again. An editor still follows its own selectors. Types with null have
  // no editor.
  const editors = useMemo(
    () => ({
      [LocalCaptionType.STANDARD]: <TextCaption choose={choose} />,
      [LocalCaptionType.LOCATION]: <LocationCaptionOverlayWritePath />,
      [LocalCaptionType.MUSIC]: <Music choose={choose} />,
      [LocalCaptionType.REVIEW]: <Review choose={choose} />,
      [LocalCaptionType.WEATHER]: <Weather choose={choose} />,
      [LocalCaptionType.TIME]: null,
      [LocalCaptionType.STREAK]: null,
    }),
    [choose],
  );
  // The hooks among these props run at each draw in the same order; a return placed above them
  // under some condition would break React's rule. coversMedia is false only for a
  // cameraRollImage: with no media yet, undefined differs from that type and the answer is true.
  return (
    <CaptureOverlaysSection
      isOpen={useCaptureSelector(areCaptionsOpen)}
      // A picked photo is moved and zoomed under the captions, so they leave it free.
      coversMedia={useCaptureSelector(
        ({ mediaToUpload }) => mediaToUpload?.type !== MediaTypes.cameraRollImage,
      )}
      captureOverlaysOpacity={motion.captureOverlaysOpacity}
      overlayItems={useOverlayItems()}
      overlayIndex={useCaptureSelector((capture) => capture.overlayIndex)}
      setOverlayIndex={choose.overlay}
      overlayScrollProgress={motion.overlayScrollProgress}
      presentScrollGesture={presentScrollGesture}
      captionInputVisible={useCaptureSelector((capture) => capture.textCaptionInputVisible)}
      editors={editors}
    />
  );
}

/** All that draws again with each letter. */
const TextCaption = ({ choose }: Pick<Props, 'choose'>) => (
  <TextCaptionOverlay
    caption={useCaptureSelector((capture) => capture.textCaption)}
    setCaption={choose.caption}
    captionInputVisible={useCaptureSelector((capture) => capture.textCaptionInputVisible)}
    captionButtonOnPress={() => choose.captionInput(true)}
    captionLinesCount={useCaptureSelector((capture) => capture.textCaptionLinesCount)}
    setCaptionLinesCount={choose.captionLines}
  />
);

const Music = ({ choose }: Pick<Props, 'choose'>) => (
  <MusicCaptionOverlayWritePath
    musicCaptionData={useCaptureSelector((capture) => capture.music)}
    setMusicCaptionData={choose.music}
  />
);

/**
 * The fields of capture.review become props by their own names, so renaming one there changes what
 * the overlay receives. The setters come after the spread and win over a field of the same name.
 */
const Review = ({ choose }: Pick<Props, 'choose'>) => (
  <ReviewCaptionOverlay
    {...useCaptureSelector((capture) => capture.review)}
    setReview={choose.review}
    setIsCommenting={choose.commenting}
  />
);

const Weather = ({ choose }: Pick<Props, 'choose'>) => (
  <WeatherCaptionOverlay
    weatherCaptionData={useCaptureSelector((capture) => capture.weather)}
    setWeatherCaptionData={choose.weather}
  />
);
