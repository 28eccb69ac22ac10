/**
 * The file behind the address of a group's picture. Any member can store any address there, so nothing else of the
 * user's files may be named by it: whoever removes the picture deletes that file.
 */
export function getGroupPhotoName(address: string, groupId: string): string | undefined {
  const names = ['webp', 'jpg'].map((extension) => `group_photo_${groupId}.${extension}`);
  const path = URL.canParse(address) ? decodePath(new URL(address).pathname) : '';
  return names.find((name) => path.endsWith(`/${name}`));
}

function decodePath(path: string) {
  try {
    return decodeURIComponent(path);
  } catch {
    return '';
  }
}
