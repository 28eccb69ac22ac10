import { platformApiLevel } from 'expo-device';
import {
  createAlbumAsync,
  createAssetAsync,
  getAlbumAsync,
  getAssetsAsync,
  MediaType,
  SortBy,
  saveToLibraryAsync,
} from 'expo-media-library/legacy';
import { PermissionsAndroid } from 'react-native';
import type { LibraryPage, LibraryQuery } from './deviceTypes';

export type { LibraryPage, LibraryPhoto, LibraryQuery } from './deviceTypes';

const FIRST_API_LEVEL_TO_ADD_FREELY = 33;

/** Older phones need it for reading as well. Whoever has let the app read isn't asked again. */
async function allowWriting() {
  if ((platformApiLevel ?? 0) >= FIRST_API_LEVEL_TO_ADD_FREELY) return;
  await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE');
}

/** The photos of the library, newest first. */
export async function getPhotos({ first, after, from, to }: LibraryQuery): Promise<LibraryPage> {
  await allowWriting();
  const page = await getAssetsAsync({
    first,
    after,
    mediaType: MediaType.photo,
    sortBy: [[SortBy.creationTime, false]],
    // The library leaves out photos taken exactly at its bounds.
    createdAfter: from === undefined ? undefined : from - 1,
    createdBefore: to === undefined ? undefined : to + 1,
  });
  return {
    photos: page.assets.map(({ uri, width, height, creationTime }) => ({
      uri,
      width,
      height,
      takenAt: creationTime,
    })),
    hasNextPage: page.hasNextPage,
    endCursor: page.endCursor,
  };
}

/** Saves a local file into the named album, or into the library's default place. */
export async function saveToLibrary(uri: string, albumName?: string): Promise<void> {
  await allowWriting();
  if (!albumName) return saveToLibraryAsync(uri);
  // Who may not read the library finds no album in it, but may still add to it.
  const album = await getAlbumAsync(albumName).catch(() => null);
  if (album) await createAssetAsync(uri, album);
  else await createAlbumAsync(albumName, undefined, false, uri);
}
