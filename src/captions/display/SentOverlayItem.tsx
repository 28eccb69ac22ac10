import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { logTappedOverlay } from '../../telemetry/events/captions';
import { CellBoundary } from '../../ui/CellBoundary';
import { CaptionPill } from './CaptionPill';
import type { CaptionSize } from './captionStyles';
import { LocalCaptionType } from './captionTypes';
import { LocationCaption } from './LocationCaption';
import type { CaptionData, MomentOverlay } from './momentOverlay';
import { ReviewCaptionHistoryOverlay } from './review/ReviewCaptionHistoryOverlay';
import { captionDataToReviewCaptionData } from './review/reviewCaptionData';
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
  const { overlay_id, data } = props.item;
  // Counts the sender's photos; it was never meant to be seen.
  if (data.type === 'brivet_count') return null;
  if (data.type === LocalCaptionType.STREAK) return <Content {...props} />;
  return (
    <Pressable
      style={styles.pressable}
      onPress={() => logTappedOverlay({ overlayId: overlay_id, captionType: data.type })}
    >
      <Content {...props} />
    </Pressable>
  );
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

function getPlaceName({ text, payload }: CaptionData) {
  const name = payload?.location_name;
  return name && typeof name === 'string' ? name : text;
}

const styles = StyleSheet.create({ pressable: { maxWidth: '100%' } });
