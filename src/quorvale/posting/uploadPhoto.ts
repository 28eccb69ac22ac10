/*
 * Converts a library photo into a main picture and a thumbnail, uploads both and returns their
 * addresses with the photo's date and dimensions. The config decides size, quality and format, and
 * is read once by the caller and passed in. Both variants run side by side, and a failure is
 * wrapped in a QuorvaleUploadError that names the step, from which the message to the user is
 * chosen later.
 */
import { randomUUID } from 'expo-crypto';
import { z } from 'zod';
import { jsonCodec } from '../../core/jsonCodec';
import { limitConcurrency } from '../../core/limitConcurrency';
import { logger } from '../../core/logger';
import { getDefaultQuorvaleRenditionConfig } from '../../core/remoteConfig/builtInRecords';
import { getCdnDownloadUrl } from '../../media/cdn';
import { preloadImages } from '../../native/CachedImage';
import type { LibraryPhoto } from '../../native/deviceTypes';
import { convertImage } from '../../native/images';
import { getDownloadUrl, uploadFile } from '../../native/storage';
import { keepSending } from '../keepSending';
import { androidQuorvaleRenditionConfig, quorvaleStorageBucket } from '../remoteValues';
import { QuorvaleUploadError } from './quorvaleUploadError';

/** `size` is the length of the longer side in pixels. */
const VariantSchema = z.object({ size: z.number(), quality: z.number(), format: z.enum(['jpeg', 'webp']) });
const QuorvaleRenditionConfigSchema = z.object({
  main: VariantSchema,
  thumbnail: VariantSchema,
  cache_control: z.object({ quorvale: z.string().optional() }).optional(),
});
type RenditionConfig = z.output<typeof QuorvaleRenditionConfigSchema>;
const RenditionConfigJsonCodec = jsonCodec(QuorvaleRenditionConfigSchema);

/**
 * A missing remote text falls back to the built-in config quietly, an unreadable one with a logged
 * error. The built-in one is parsed strictly, so a mistake there throws.
 */
export function getRenditionConfig(): RenditionConfig {
  const text = androidQuorvaleRenditionConfig();
  if (text) {
    const { success, data, error } = RenditionConfigJsonCodec.safeParse(text);
    if (success) return data;
    logger.error(new Error('Failed to parse quorvale rendition config', { cause: error }));
  }
  return QuorvaleRenditionConfigSchema.parse(getDefaultQuorvaleRenditionConfig());
}

// A picture from the library takes some fifty megabytes while it is converted.
const limitRendering = limitConcurrency(3);

/** Puts a photo into storage, large and small, and tells where. */
export async function uploadPhoto(photo: LibraryPhoto, uid: string, config: RenditionConfig) {
  // Both variants share this id and differ in their folder. Each call draws a new one, so a photo
  // tried again in a later call gets new paths.
  const id = randomUUID();
  // Promise.all keeps the order of the list, so the first result is the main picture. If either
  // variant fails, the photo fails.
  const [main_url, thumbnail_url] = (await Promise.all(
    (['main', 'thumbnail'] as const).map((variant) => uploadVariant(photo, variant, { id, uid, config })),
  )) as [string, string];
  // Not awaited: the upload counts as done even if warming the image cache fails.
  preloadImages([thumbnail_url, main_url].map(getCdnDownloadUrl)).catch((error) =>
    logger.warn(`Failed to preload images: ${error}`),
  );
  // These are the dimensions of the library photo, not those of the resized pictures.
  const { takenAt, width, height } = photo;
  return { main_url, thumbnail_url, creation_date: takenAt, width, height };
}

interface Upload {
  id: string;
  uid: string;
  config: RenditionConfig;
}

async function uploadVariant(
  { uri, width, height }: LibraryPhoto,
  variant: 'main' | 'thumbnail',
  { id, uid, config }: Upload,
): Promise<string> {
  const { size, quality, format } = config[variant];
  // Sets the longer side alone. With size 1000, a photo of 4000 by 3000 asks for width 1000 and
  // one of 3000 by 4000 for height 1000; a square counts as wide.
  const resize = width >= height ? { width: size } : { height: size };
  // The limit covers the conversion but not the upload, so a slow network does not keep other
  // photos from being converted.
  const image = await limitRendering(() => convertImage(uri, { resize, quality, format })).catch((cause) => {
    throw new QuorvaleUploadError('Failed to render and upload asset', 'rendering_image', { cause });
  });
  const place = {
    bucket: quorvaleStorageBucket(),
    path: `users/${uid}/quorvale_posts/${variant}/${id}.${format === 'webp' ? 'webp' : 'jpg'}`,
  };
  try {
    // The path is settled outside the callback, so a repeated attempt writes to the same place.
    // The address is asked for after the file has arrived.
    return await keepSending(uid, async () => {
      await uploadFile({
        ...place,
        uri: image.uri,
        cacheControl: config.cache_control?.quorvale,
        contentType: `image/${format}`,
        customMetadata: { creator: uid, visibility: 'private' },
      });
      return getDownloadUrl(place);
    });
  } catch (cause) {
    throw new QuorvaleUploadError('Failed to upload asset', 'uploading_asset', { cause });
  }
}
