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

/** The photos of the library, newest first. */
export async function getPhotos({ first, after, from, to }: LibraryQuery): Promise<LibraryPage> {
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

const FIRST_API_LEVEL_TO_ADD_FREELY = 33;

/** Saves a local file into the named album, or into the library's default place. */
export async function saveToLibrary(uri: string, albumName?: string): Promise<void> {
  if ((platformApiLevel ?? 0) < FIRST_API_LEVEL_TO_ADD_FREELY) {
    await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE');
  }
  if (!albumName) return saveToLibraryAsync(uri);
  // Who may not read the library finds no album in it, but may still add to it.
  const album = await getAlbumAsync(albumName).catch(() => null);
  if (album) await createAssetAsync(uri, album);
  else await createAlbumAsync(albumName, undefined, false, uri);
}
