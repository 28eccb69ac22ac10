import { z } from 'zod';
import { LocalCaptionType, RemoteCaptionType } from '../../core/captionTypes';
import { jsonCodec } from '../../core/jsonCodec';
import { logger } from '../../core/logger';
import type { MomentOverlay } from '../display/momentOverlay';

const KindsJsonCodec = jsonCodec(z.array(z.unknown()));

/** The kinds of caption that are switched on, for sending and for showing. */
export function parseAndroidOverlayItemsEnabled(text: string): unknown[] {
  const { data: kinds, error } = KindsJsonCodec.safeParse(text);
  if (kinds) return kinds;
  logger.error(new Error('Invalid JSON in android_overlay_local_items_enabled', { cause: error }));
  return [LocalCaptionType.STANDARD, LocalCaptionType.TIME, RemoteCaptionType.STATIC_CONTENT];
}

/** The one caption of a received photo to draw, or null. */
export function findEnabledCaptionOverlay(
  overlays: MomentOverlay[] | null | undefined,
  androidOverlayItemsEnabled: string,
): MomentOverlay | null {
  if (!overlays?.length) return null;
  const enabled = parseAndroidOverlayItemsEnabled(androidOverlayItemsEnabled);
  const isShown = ({ overlay_type, data }: Partial<MomentOverlay>) =>
    overlay_type === 'caption' && enabled.includes(data?.type);
  return overlays.find(isShown) ?? null;
}
