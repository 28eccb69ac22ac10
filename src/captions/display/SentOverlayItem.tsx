/*
 * Turns the stored overlay of a photo into a view, chosen by `data.type`. `Overlay` decides the
 * frame: none for streaks, a tap logger for most kinds, and the writer's line breaks for reviews
 * and plain text. `Content` then draws the inside, while songs and links bring their own press
 * handling. Raw data passes through a `captionDataTo…` reader wherever a kind needs more than
 * text, and a null from it means nothing is drawn. The outer `CellBoundary` gets the item as its
 * content.
 */
import { memo } from 'react';
import { PixelRatio, Pressable, StyleSheet } from 'react-native';
import { LocalCaptionType } from '../../core/captionTypes';
import { logTappedOverlay } from '../../telemetry/events/captions';
import { CellBoundary } from '../../ui/CellBoundary';
import { openSheet } from '../../ui/sheets/openSheets';
import { MAX_WIDTH } from '../captionLimits';
import { CaptionPill } from './CaptionPill';
import { type CaptionSize, getCaptionSizeStyles } from './captionStyles';
import { LocationCaption } from './LocationCaption';
import { LinkCaptionOverlay } from './link/LinkCaptionOverlay';
import { captionDataToLinkCaptionData } from './link/linkCaptionData';
import type { CaptionData, MomentOverlay } from './momentOverlay';
import { MusicInfo } from './music/MusicInfo';
import { captionDataToMusicCaptionData } from './music/musicCaptionData';
import { previewSongSheet } from './music/PreviewSongSheet';
import { getReviewWidth, ReviewCaptionHistoryOverlay } from './review/ReviewCaptionHistoryOverlay';
import { captionDataToReviewCaptionData } from './review/reviewCaptionData';
import { WithWritersLines } from './WithWritersLines';
import { WeatherCaption } from './weather/WeatherCaption';
import { captionDataToWeatherCaptionData } from './weather/weatherCaptionData';

interface Props {
  /** From `findEnabledCaptionOverlay`. */
  item: MomentOverlay;
  /** Whether a long line may move; true unless given. */
  playing?: boolean;
  /** "small" in a group's chat. */
  size?: CaptionSize;
}

/** The caption that came with a photo. One that can't be drawn leaves the photo as it is. */
export const SentOverlayItem = memo(function SentOverlayItem(props: Props) {
  return (
    <CellBoundary name="SentOverlayItem" content={props.item}>
      <Overlay {...props} />
    </CellBoundary>
  );
});

function Overlay(props: Props) {
  const { overlay_id: overlayId, data } = props.item;
  switch (data.type) {
    // Counts the sender's photos; it was never meant to be seen.
    case 'brivet_count':
      return null;
    // Goes straight to `Content`, so a streak is not pressable and logs no taps.
    case LocalCaptionType.STREAK:
      return <Content {...props} />;
    case LocalCaptionType.MUSIC:
      return <Song {...props} />;
    case 'link': {
      // Null when the caption has no text, which then is also what gets rendered. A link with a
      // name but an unusable address still comes through, with `url` null.
      const link = captionDataToLinkCaptionData(data);
      const noteTap = (linkUrl: string) => logTappedOverlay({ overlayId, captionType: data.type, linkUrl });
      return link && <LinkCaptionOverlay {...props} linkCaptionData={link} onTappedOverlay={noteTap} />;
    }
    case LocalCaptionType.LOCATION:
    case LocalCaptionType.WEATHER:
      return <Tappable {...props} />;
    case LocalCaptionType.REVIEW:
      // `getReviewWidth` has no default of its own, so the missing size is settled here. It has to
      // be the same 'medium' that the review falls back to, or the reserved width would not fit
      // its letters.
      return (
        <WithWritersLines writersWidth={getReviewWidth(props.size ?? 'medium')}>
          <Tappable {...props} />
        </WithWritersLines>
      );
    // Kinds this app doesn't know end here too and are shown as a text pill, since `type` is an
    // open string.
    default:
      return (
        <WithWritersLines writersWidth={getTextWidth(props.size)}>
          <Tappable {...props} />
        </WithWritersLines>
      );
  }
}

/**
 * The writer's line width, carried over to the reader's font scale and the caption's size. At font
 * scale 1 a medium caption gives `MAX_WIDTH` itself, and a small one MAX_WIDTH * 12 / 18, two
 * thirds of it. Letters and width shrink together, so the lines break at the same words.
 */
const getTextWidth = (size: CaptionSize = 'medium') =>
  (MAX_WIDTH * PixelRatio.getFontScale() * getCaptionSizeStyles(size).text.fontSize) /
  getCaptionSizeStyles('medium').text.fontSize;

/**
 * The press only logs; it opens nothing.
 */
function Tappable(props: Props) {
  const { overlay_id: overlayId, data } = props.item;
  return (
    <Pressable
      style={styles.pressable}
      onPress={() => logTappedOverlay({ overlayId, captionType: data.type })}
    >
      <Content {...props} />
    </Pressable>
  );
}

function Song({ item: { overlay_id: overlayId, data }, size }: Props) {
  // Read before the press handler is built, so the log entry, the sheet and the pill all share one
  // checked song.
  const song = captionDataToMusicCaptionData(data);
  if (!song) return null;
  const listen = () => {
    logTappedOverlay({ overlayId, captionType: data.type, musicData: song });
    openSheet(previewSongSheet, { song });
  };
  return <MusicInfo musicCaptionData={song} size={size} onPress={listen} />;
}

/** A caption that lacks what its kind is about draws nothing. */
function Content({ item: { data, alt_text }, playing, size }: Props) {
  switch (data.type) {
    case LocalCaptionType.LOCATION: {
      const name = getPlaceName(data);
      return name ? <LocationCaption locationName={name} playing={playing} size={size} /> : null;
    }
    case LocalCaptionType.WEATHER: {
      const weather = captionDataToWeatherCaptionData(data);
      return weather && <WeatherCaption data={weather} size={size} />;
    }
    case LocalCaptionType.REVIEW: {
      const review = captionDataToReviewCaptionData(data);
      return review && <ReviewCaptionHistoryOverlay {...review} size={size} />;
    }
    default:
      return <CaptionPill data={data} altText={alt_text} size={size} />;
  }
}

/**
 * The payload's name wins when it is a non-empty string. A missing, empty or non-string one, such
 * as 7, falls back to the caption's text, and if that is empty as well `Content` draws nothing.
 */
function getPlaceName({ text, payload }: CaptionData) {
  const name = payload?.location_name;
  return name && typeof name === 'string' ? name : text;
}

const styles = StyleSheet.create({ pressable: { maxWidth: '100%' } });
