import camelcaseKeys from 'camelcase-keys';
import { z } from 'zod';
import { OverlayIconType, RemoteConfigOverlayItemSource } from '../../core/captionTypes';
import { jsonCodec } from '../../core/jsonCodec';
import { logger } from '../../core/logger';
import { listOf } from '../../core/records';
import { defaultOverlayCatalogue } from '../../core/remoteConfig/builtInCaptions';
import { captureMessage } from '../../native/sentry';
import type { CaptionData } from '../display/momentOverlay';

const CaptionSchema: z.ZodType<CaptionData> = z.looseObject({
  type: z.string(),
  text: z.string().optional(),
  text_color: z.string().optional(),
  max_lines: z.number().optional(),
  background: z.looseObject({ colors: z.array(z.string()) }).optional(),
  icon: z.object({ type: z.string(), data: z.string(), source: z.string().optional() }).optional(),
});

const OverlayItemSchema = z
  .object({
    overlay_id: z.string(),
    /** "local": made on the phone, and only the caption's type counts. "remote": given here ready-made. */
    source: z.string(),
    /** Stays in the form in which it is sent. */
    caption: CaptionSchema,
    start_at: z.string().optional(),
    end_at: z.string().optional(),
    /** Hours of the day on the phone's clock; 19.5 is half past seven in the evening. */
    daily_start_hour: z.number().optional(),
    daily_end_hour: z.number().optional(),
    start_date: z.unknown().optional(),
    end_date: z.unknown().optional(),
  })
  .transform((item) => camelcaseKeys(item));

const OverlayItemsSectionSchema = z.object({
  section: z.string(),
  items: listOf(OverlayItemSchema, 'a caption on offer'),
});
const CatalogueSchema = listOf(OverlayItemsSectionSchema, 'a section of captions');
const CatalogueJsonCodec = jsonCodec(CatalogueSchema);
/** Sent to offer no captions at all. */
const EmptyCatalogueJsonCodec = jsonCodec(z.array(z.object({ items: z.tuple([]) })));

/** One caption that the camera offers. */
export type RemoteConfigOverlayItem = z.output<typeof OverlayItemSchema>;
export type OverlayItemsSection = z.output<typeof OverlayItemsSectionSchema>;

/** The catalogue that the server sent, or the built-in one when nothing of it can be read. */
export function parseOverlayItemsConfig(text: string): OverlayItemsSection[] {
  if (EmptyCatalogueJsonCodec.safeParse(text).success) return [];
  const { data: sections, error } = CatalogueJsonCodec.safeParse(text);
  if (!sections?.some(({ items }) => items.length > 0)) {
    logger.error(new Error('Invalid JSON in overlay_items', { cause: error }));
    return CatalogueSchema.parse(defaultOverlayCatalogue);
  }
  for (const { overlayId } of sections.flatMap(({ items }) => items).filter(hasUndrawableIcon)) {
    captureMessage(`Unsupported icon type found in remote overlay item: ${overlayId}`);
  }
  return sections;
}

function hasUndrawableIcon({ source, caption: { icon } }: RemoteConfigOverlayItem) {
  if (source !== RemoteConfigOverlayItemSource.REMOTE) return false;
  return (
    icon?.type === OverlayIconType.SF_SYMBOL ||
    (icon?.type === OverlayIconType.IMAGE && icon.source === 'local')
  );
}
