import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { pickFromLibrary } from './browser/photoPicker';
import type { PickedImage, PickOptions } from './deviceTypes';
import { cacheDirectory, fileInfo, readContent, writeContent } from './files';
import { convertImage, getImageSize } from './images';
import { opensScreen } from './ownScreens';
import { requestPhotoPermissions } from './permissions';

export type { PickedImage } from './deviceTypes';

/** Asks for access to the photos, where the system's picker needs it. */
export async function requestPickerPermission(): Promise<void> {
  await requestPhotoPermissions([
    'READ_MEDIA_IMAGES',
    'READ_MEDIA_VISUAL_USER_SELECTED',
    'READ_EXTERNAL_STORAGE',
  ]);
}

/** Lets the user pick or take one photo; null when they change their mind. */
export const pickImage = opensScreen(
  async ({ source = 'library', square = false }: PickOptions = {}): Promise<PickedImage | null> => {
    const picked = source === 'library' ? await pickFromLibrary() : 'computer';
    const uri = picked === 'computer' ? await takeFile(source) : picked?.uri;
    if (!uri) return null;
    const { width, height } = await getImageSize(uri).catch((cause) => {
      throw new Error(`This browser cannot read the picture ${uri}.`, { cause });
    });
    if (!square) return { uri, width, height, fileSize: (await fileInfo(uri)).size };

    const side = Math.min(width, height);
    const crop = { originX: (width - side) / 2, originY: (height - side) / 2, width: side, height: side };
    return convertImage(uri, { crop, format: 'jpeg', quality: 1 });
  },
);

/** The picker's own address dies with the page, and a photo that waits to be sent must not. */
async function takeFile(source: PickOptions['source']) {
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const file = (await launch({ mediaTypes: ['images'], quality: 1 })).assets?.[0];
  if (!file) return null;
  const content = await readContent(file.uri);
  const uri = `${cacheDirectory}${crypto.randomUUID()}.${content.type.split('/')[1] ?? 'jpg'}`;
  await writeContent(uri, content);
  return uri;
}
