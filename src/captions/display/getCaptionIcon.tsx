import type { ReactElement } from 'react';
import { OverlayIconType } from '../../core/captionTypes';
import { CachedImage } from '../../native/CachedImage';
import { captionStyles } from './captionStyles';
import type { CaptionIcon } from './momentOverlay';

/** An emoji as text, a picture as element; nothing for symbols, which only some phones can draw. */
export function getCaptionIcon({ type, data, source }: CaptionIcon): string | ReactElement | undefined {
  if (type === OverlayIconType.EMOJI) return data;
  if (type !== OverlayIconType.IMAGE || source === 'local') return undefined;
  return <CachedImage source={{ uri: data }} style={captionStyles.remoteIconImage} />;
}
