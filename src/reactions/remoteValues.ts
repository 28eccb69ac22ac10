/*
 * Describes the remote record that tunes the quick reactions, and exports its reader and its type.
 */
import { z } from 'zod';
import { jsonCodec } from '../core/jsonCodec';
import { getDefaultQuickReactionParams } from '../core/remoteConfig/builtInRecords';
import { remoteJson } from '../core/remoteConfig/remoteValue';

const builtInReactions = getDefaultQuickReactionParams();

/**
 * Each field falls back by itself: a `time_weight` sent as text becomes the built-in number, while
 * the other fields keep their remote values. A missing field falls back too.
 */
const QuickReactionParamsJsonCodec = jsonCodec(
  z.object({
    suggestions_enabled: z.boolean().catch(builtInReactions.suggestions_enabled),
    time_weight: z.number().catch(builtInReactions.time_weight),
    frequency_weight: z.number().catch(builtInReactions.frequency_weight),
    default_bonus_count: z.number().catch(builtInReactions.default_bonus_count),
    default_reactions: z.array(z.string()).catch(builtInReactions.default_reactions),
  }),
);
export type QuickReactionParams = z.output<typeof QuickReactionParamsJsonCodec>;

export const quickReactionParams = remoteJson(
  'quick_reaction_params',
  QuickReactionParamsJsonCodec,
  getDefaultQuickReactionParams,
  { failure: 'Invalid JSON in quick_reaction_params' },
);
