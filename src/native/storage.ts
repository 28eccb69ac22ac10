import * as firebase from '@react-native-firebase/storage';
import type { FileToUpload } from './deviceTypes';

type Place = { bucket?: string; path: string };

const reference = ({ bucket, path }: Place) =>
  firebase.ref(firebase.getStorage(undefined, bucket ? `gs://${bucket}` : undefined), path);

export async function uploadFile({
  uri,
  bucket,
  path,
  ...about
}: FileToUpload): Promise<{ fullPath: string; size: number }> {
  // The library takes no members without a value.
  const given = Object.fromEntries(Object.entries(about).filter(([, value]) => value));
  const { metadata } = await firebase.putFile(reference({ bucket, path }), uri, given);
  return { fullPath: metadata.fullPath, size: metadata.size };
}

export const getDownloadUrl = (place: Place): Promise<string> => firebase.getDownloadURL(reference(place));

/** Fails with the code "storage/object-not-found" when there is nothing to delete. */
export const deleteObject = (place: Place): Promise<void> => firebase.deleteObject(reference(place));
