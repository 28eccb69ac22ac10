import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import type { PickedImage, PickOptions } from './deviceTypes';
import { cacheDirectory, readContent, writeContent } from './files';
import { convertImage } from './images';

export type { PickedImage } from './deviceTypes';

/** Asks for access to the photos, where the system's picker needs it. */
export const requestPickerPermission = async () => true;

/** Lets the user pick or take one photo; null when they change their mind. */
export async function pickImage({
  source = 'library',
  square = false,
}: PickOptions = {}): Promise<PickedImage | null> {
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const picked = (await launch({ mediaTypes: ['images'], quality: 1 })).assets?.[0];
  if (!picked) return null;

  // The picker's own address dies with the page, a photo that waits to be sent must not.
  const content = await readContent(picked.uri);
  const uri = `${cacheDirectory}${crypto.randomUUID()}.${content.type.split('/')[1] ?? 'jpg'}`;
  await writeContent(uri, content);
  const { width, height } = picked;
  if (!square) return { uri, width, height, fileSize: content.size };

  const side = Math.min(width, height);
  const crop = { originX: (width - side) / 2, originY: (height - side) / 2, width: side, height: side };
  return convertImage(uri, { crop, format: 'jpeg', quality: 1 });
}
