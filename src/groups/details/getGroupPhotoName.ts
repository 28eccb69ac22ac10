/**
 * The file behind the address of a group's picture. Any member can store any address there, so nothing else of the
 * user's files may be named by it: whoever removes the picture deletes that file.
 */
export function getGroupPhotoName(address: string, groupId: string): string | undefined {
  const path = URL.canParse(address) ? decodePath(new URL(address).pathname) : '';
  const name = path.split('/').at(-1);
  return name?.startsWith(`group_photo_${groupId}.`) ? name : undefined;
}

function decodePath(path: string) {
  try {
    return decodeURIComponent(path);
  } catch {
    return '';
  }
}
