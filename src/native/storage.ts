import * as firebase from '@react-native-firebase/storage';

type Place = { bucket?: string; path: string };

const reference = ({ bucket, path }: Place) =>
  firebase.ref(firebase.getStorage(undefined, bucket ? `gs://${bucket}` : undefined), path);

export async function uploadFile({
  uri,
  cacheControl,
  ...place
}: Place & { uri: string; cacheControl?: string }): Promise<{ fullPath: string; size: number }> {
  const { metadata } = await firebase.putFile(
    reference(place),
    uri,
    cacheControl ? { cacheControl } : undefined,
  );
  return { fullPath: metadata.fullPath, size: metadata.size };
}

export const getDownloadUrl = (place: Place): Promise<string> => firebase.getDownloadURL(reference(place));

/** Fails with the code "storage/object-not-found" when there is nothing to delete. */
export const deleteObject = (place: Place): Promise<void> => firebase.deleteObject(reference(place));
