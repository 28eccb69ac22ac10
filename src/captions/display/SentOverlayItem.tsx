import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { logTappedOverlay } from '../../telemetry/events/captions';
import { CellBoundary } from '../../ui/CellBoundary';
import { CaptionPill } from './CaptionPill';
import type { CaptionSize } from './captionStyles';
import { LocalCaptionType } from './captionTypes';
import { LocationCaption } from './LocationCaption';
import type { CaptionData, MomentOverlay } from './momentOverlay';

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

function Overlay({ item, playing, size }: Props) {
  const { overlay_id, alt_text, data } = item;
  // Counts the sender's photos; it was never meant to be seen.
  if (data.type === 'brivet_count') return null;
  const pill = <CaptionPill data={data} altText={alt_text} size={size} />;
  if (data.type === LocalCaptionType.STREAK) return pill;
  const place = getPlaceName(data);
  return (
    <Pressable
      style={styles.pressable}
      onPress={() => logTappedOverlay({ overlayId: overlay_id, captionType: data.type })}
    >
      {place ? <LocationCaption locationName={place} playing={playing} size={size} /> : pill}
    </Pressable>
  );
}

function getPlaceName({ type, text, payload }: CaptionData) {
  if (type !== LocalCaptionType.LOCATION) return undefined;
  const name = payload?.location_name;
  return name && typeof name === 'string' ? name : text;
}

const styles = StyleSheet.create({ pressable: { maxWidth: '100%' } });
