import {
  createAlbumAsync,
  createAssetAsync,
  getAlbumAsync,
  getAssetsAsync,
  MediaType,
  SortBy,
  saveToLibraryAsync,
} from 'expo-media-library/legacy';

export interface LibraryPhoto {
  uri: string;
  width: number;
  height: number;
  /** When the photo was taken, in milliseconds since 1970. */
  takenAt: number;
}

export interface LibraryPage {
  photos: LibraryPhoto[];
  hasNextPage: boolean;
  endCursor?: string;
}

export interface LibraryQuery {
  first: number;
  after?: string;
  /** Only photos taken at or after this time. */
  from?: number;
  /** Only photos taken at or before this time. */
  to?: number;
}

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

/** Saves a local file into the named album, or into the library's default place. */
export async function saveToLibrary(uri: string, albumName?: string): Promise<void> {
  if (!albumName) return saveToLibraryAsync(uri);
  const album = await getAlbumAsync(albumName);
  if (album) await createAssetAsync(uri, album);
  else await createAlbumAsync(albumName, undefined, false, uri);
}
