/*
 * Describes the remote configuration of a feature popup and turns it into the camel-case shape
 * that the sheet reads. Items are checked and reshaped first, then the whole object; one bad item
 * or unknown action makes the whole configuration fail.
 */
import camelcaseKeys from 'camelcase-keys';
import { z } from 'zod';
import { jsonCodec } from '../../core/jsonCodec';
import { StringOrLocalizedStringSchema } from '../../core/localizedString';

const FeatureDiscoveryActionSchema = z.enum([
  'open_settings_app_icon',
  'open_celebrity_invite',
  'open_rewind',
  'open_conversation_list',
]);
export type FeatureDiscoveryAction = z.output<typeof FeatureDiscoveryActionSchema>;

const FeatureDiscoveryItemSchema = z
  .object({
    title: StringOrLocalizedStringSchema,
    body: StringOrLocalizedStringSchema,
    imageURL: z.string().optional(),
    image_url: z.string().optional(),
  })
  .transform(({ title, body, imageURL, image_url }, context) => {
    // Only null or undefined falls through to image_url. An empty imageURL is kept and fails the
    // next check.
    const imageUrl = imageURL ?? image_url;
    if (imageUrl) return { title, body, imageUrl };
    context.addIssue('Either imageURL or image_url must be provided');
    // The issue added above makes the parse fail; NEVER only keeps the output type free of
    // undefined.
    return z.NEVER;
  });
export type FeatureDiscoveryItem = z.output<typeof FeatureDiscoveryItemSchema>;

/**
 * Accepts layout_mode but drops it. The renaming turns feature_set into featureSet and doesn't go
 * into the items, which have their final keys already. Both times stay strings.
 */
export const FeatureDiscoveryPopupConfigSchema = z
  .object({
    campaign: z.string(),
    feature_set: z.array(FeatureDiscoveryItemSchema).min(1),
    tag: StringOrLocalizedStringSchema,
    tag_gradient: z.boolean(),
    title: StringOrLocalizedStringSchema.optional(),
    start_at: z.string(),
    end_at: z.string(),
    use_local_time_zone: z.boolean(),
    primary_button_title: StringOrLocalizedStringSchema.optional(),
    primary_button_action: FeatureDiscoveryActionSchema.optional(),
    secondary_button_title: StringOrLocalizedStringSchema.optional(),
    secondary_button_action: FeatureDiscoveryActionSchema.optional(),
    tertiary_button_title: StringOrLocalizedStringSchema.optional(),
    tertiary_button_action: FeatureDiscoveryActionSchema.optional(),
    layout_mode: z.string().optional(),
  })
  .transform(({ layout_mode: _, ...config }) => camelcaseKeys(config));
export type FeatureDiscoveryPopupConfig = z.output<typeof FeatureDiscoveryPopupConfigSchema>;
export const FeatureDiscoveryPopupConfigJsonCodec = jsonCodec(FeatureDiscoveryPopupConfigSchema);
