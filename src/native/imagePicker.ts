import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import type { PickedImage, PickOptions } from './deviceTypes';
import { opensScreen } from './ownScreens';

export type { PickedImage } from './deviceTypes';

/** Asks for access to the photos, where the system's picker needs it. */
export const requestPickerPermission = opensScreen(async () => {
  await requestMediaLibraryPermissionsAsync();
});

/** Lets the user pick or take one photo; null when they change their mind. */
export const pickImage = opensScreen(
  async ({ source = 'library', square = false }: PickOptions = {}): Promise<PickedImage | null> => {
    const options: ImagePickerOptions = {
      mediaTypes: ['images'],
      quality: 1,
      allowsEditing: square,
      aspect: [1, 1],
    };
    const result = await (source === 'camera'
      ? launchCameraAsync(options)
      : launchImageLibraryAsync(options));
    return result.assets?.[0] ?? null;
  },
);
