/*
 * Formats a caption item and draws it as a pill, or draws nothing when the formatter returns no
 * overlay.
 */
import { memo, useEffect, useReducer } from 'react';
import { CaptionPill } from './CaptionPill';
import { LocalCaptionType } from './captionTypes';
import { formatOverlayForUpload } from './formatOverlayForUpload';
import type { RemoteConfigOverlayItem } from './overlayCatalogue';

const MINUTE = 60_000;

/** A caption to pick, drawn as friends will see it. */
export const OverlayItem = memo(function OverlayItem({ item }: { item: RemoteConfigOverlayItem }) {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  const tellsTime = item.caption.type === LocalCaptionType.TIME;
  // memo skips redraws while the item stays the same, so a caption that tells the time needs this
  // timer to be formatted again. Other types start none.
  useEffect(() => {
    if (!tellsTime) return;
    const timer = setInterval(redraw, MINUTE);
    return () => clearInterval(timer);
  }, [tellsTime]);
  const overlay = formatOverlayForUpload(item, { caption: '' });
  return overlay && <CaptionPill data={overlay.data} />;
});
