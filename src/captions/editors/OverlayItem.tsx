/*
 * Draws a preview of one offered caption. The item goes through the same formatting as an upload,
 * with no typed text, and the result fills a pill. Where that gives null, as for a local standard
 * or review caption, a description of the type stands in. A streak takes a path of its own, as its
 * count comes from a hook.
 */
import { memo, useEffect, useReducer } from 'react';
import { LocalCaptionType } from '../../core/captionTypes';
import { colors } from '../../ui/colors';
import type { RemoteConfigOverlayItem } from '../catalogue/overlayCatalogue';
import { Caption } from '../display/Caption';
import { CaptionPill } from '../display/CaptionPill';
import { CAPTION_PADDING_VERTICAL } from '../display/captionStyles';
import { describeCaption } from './describeCaption';
import { formatOverlayForUpload } from './formatOverlayForUpload';
import { useStreakCaptionCount } from './useStreakCaptionCount';

interface Props {
  item: RemoteConfigOverlayItem;
  toBeShowedOnCaptionsSheet?: boolean;
}

const MINUTE = 60_000;

/** A caption to pick, drawn as friends will see it. */
export const OverlayItem = memo(function OverlayItem({ item, toBeShowedOnCaptionsSheet = false }: Props) {
  const { type } = item.caption;
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  useEffect(() => {
    // Formatting reads the clock on each call, so a redraw is enough to bring the time up to date.
    // Other types start no timer.
    if (type !== LocalCaptionType.TIME) return;
    const timer = setInterval(redraw, MINUTE);
    return () => clearInterval(timer);
  }, [type]);

  const paddingVertical = toBeShowedOnCaptionsSheet ? CAPTION_PADDING_VERTICAL.CAPTIONS_SHEET : undefined;
  if (type === LocalCaptionType.STREAK) return <StreakItem item={item} paddingVertical={paddingVertical} />;
  const overlay = formatOverlayForUpload(item, { caption: '' });
  if (overlay) return <CaptionPill data={overlay.data} paddingVertical={paddingVertical} />;
  return (
    <Caption
      {...describeCaption(type)}
      backgroundColors={[colors.CAPTION_REGULAR_BG]}
      paddingVertical={paddingVertical}
    />
  );
});

/**
 * A component of its own, so that the count's hook runs for streaks alone and not behind a
 * condition in `OverlayItem`.
 */
function StreakItem({ item, paddingVertical }: { item: RemoteConfigOverlayItem; paddingVertical?: number }) {
  const streakCaptionData = { count: useStreakCaptionCount() };
  const overlay = formatOverlayForUpload(item, { caption: '', streakCaptionData });
  return overlay && <CaptionPill data={overlay.data} paddingVertical={paddingVertical} />;
}
