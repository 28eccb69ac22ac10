import { randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { DocumentStore } from './documents/store';
import { privateRecords } from './privateRecords';

interface Place {
  bucket: string;
  path: string;
}

interface StoredFile extends Place {
  /** The name on disk, and the part of the address that can't be guessed. */
  id: string;
  contentType: string;
  cacheControl: string;
}

const TYPES: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  webp: 'image/webp',
  heif: 'image/heif',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
  webm: 'video/webm',
  svg: 'image/svg+xml',
  json: 'application/json',
};

const DEFAULT_CACHE_CONTROL = 'public, max-age=604800';

/**
 * Files under the paths that the app gives them. On disk each has a name of its own, made here, so no
 * path from outside ever reaches the file system; and a new upload gets a new address.
 */
export function createFileStorage({
  documents,
  folder,
  url,
}: {
  documents: DocumentStore;
  folder: string;
  url: string;
}) {
  const records = privateRecords<StoredFile>(documents, 'files');
  const root = join(folder, 'files');
  mkdirSync(root, { recursive: true });

  const keyOf = ({ bucket, path }: Place) => encodeURIComponent(`${bucket}/${path}`);
  const addressOf = (place: Place, id: string) =>
    `${url}/storage/${encodeURIComponent(place.bucket)}/${encodeURIComponent(place.path)}?token=${id}`;

  function remove(place: Place): boolean {
    const file = records.get(keyOf(place));
    if (!file) return false;
    records.delete(keyOf(place));
    rmSync(join(root, file.id), { force: true });
    return true;
  }

  return {
    root,

    get: (place: Place) => records.get(keyOf(place)),

    addressOf(place: Place): string | undefined {
      const file = records.get(keyOf(place));
      return file && addressOf(place, file.id);
    },

    put(place: Place, content: Buffer | string, cacheControl = DEFAULT_CACHE_CONTROL): string {
      const id = randomUUID();
      const former = records.get(keyOf(place));
      writeFileSync(join(root, id), content);
      const extension = place.path.split('.').at(-1)?.toLowerCase() ?? '';
      const contentType = TYPES[extension] ?? 'application/octet-stream';
      records.set(keyOf(place), { ...place, id, contentType, cacheControl });
      if (former) rmSync(join(root, former.id), { force: true });
      return addressOf(place, id);
    },

    remove,

    /** By the address that `put` gave, and only from the given folder. */
    removeAt(address: string, inFolder: string) {
      const [, , bucket, path] = new URL(address).pathname.split('/').map(decodeURIComponent);
      if (bucket && path?.startsWith(`${inFolder}/`)) remove({ bucket, path });
    },

    removeFolder(path: string) {
      for (const { data } of records.list()) if (data.path.startsWith(`${path}/`)) remove(data);
    },

    clear() {
      for (const name of readdirSync(root)) rmSync(join(root, name));
    },
  };
}
