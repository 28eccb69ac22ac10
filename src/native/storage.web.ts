import { getIdToken } from './auth';
import { callBackend } from './browser/backend';
import type { FileToUpload } from './deviceTypes';
import { readContent } from './files';

type Place = { bucket?: string; path: string };

// A video over a slow line needs longer than a question to the server.
const UPLOAD_PATIENCE_MS = 5 * 60_000;

const addressOf = ({ bucket, path }: Place) =>
  `/storage/${encodeURIComponent(bucket || 'default')}/${encodeURIComponent(path)}`;

export async function uploadFile({
  uri,
  cacheControl,
  ...place
}: FileToUpload): Promise<{ fullPath: string; size: number }> {
  return callBackend(addressOf(place), {
    method: 'PUT',
    body: await readContent(uri),
    token: await getIdToken(),
    headers: {
      'content-type': 'application/octet-stream',
      ...(cacheControl && { 'x-cache-control': cacheControl }),
    },
    patienceMs: UPLOAD_PATIENCE_MS,
  });
}

export async function getDownloadUrl(place: Place): Promise<string> {
  const { url } = await callBackend<{ url: string }>(`${addressOf(place)}/address`, {
    method: 'GET',
    token: await getIdToken(),
  });
  return url;
}

/** Fails with the code "storage/object-not-found" when there is nothing to delete. */
export async function deleteObject(place: Place): Promise<void> {
  await callBackend(addressOf(place), { method: 'DELETE', token: await getIdToken() });
}
