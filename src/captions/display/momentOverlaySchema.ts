/*
 * Parses a received caption into a `MomentOverlay`. Ids, overlay type and the caption's own type
 * must be strings, or the whole parse fails; the remaining fields go through `orNothing` with a
 * label that says what they are. `satisfies` makes the compiler report a schema that drifts from
 * the interface.
 */
import { z } from 'zod';
import { listOf, orNothing } from '../../core/records';
import type { MomentOverlay } from './momentOverlay';

/**
 * One schema shared by all optional strings, so they carry the same label.
 */
const text = orNothing(z.string(), 'a text of a caption');

const CaptionDataSchema = z.object({
  type: z.string(),
  text,
  text_color: text,
  max_lines: orNothing(z.number(), 'the lines of a caption'),
  background: orNothing(
    z.object({ colors: listOf(z.string(), 'a colour behind a caption'), material_blur: text }),
    'what lies behind a caption',
  ),
  icon: orNothing(
    z.object({ type: z.string(), data: z.string(), color: text, source: text }),
    'the icon of a caption',
  ),
  payload: orNothing(z.record(z.string(), z.unknown()), 'the content of a caption'),
  effect: text,
});

/** Reads a caption that came with a photo: what can't be drawn is left out, the words stay. */
export const MomentOverlaySchema = z.object({
  overlay_id: z.string(),
  overlay_type: z.string(),
  alt_text: text,
  data: CaptionDataSchema,
}) satisfies z.ZodType<MomentOverlay>;
