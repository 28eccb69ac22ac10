/**
 * A file's extension with its dot, or an empty text. Addresses of other apps and of the page can end in
 * anything after a dot, "…com.photos/document/12" for one, which must not become part of a file's name.
 */
export const getFileExtension = (address: string) => address.match(/\.[a-z\d]+$/i)?.[0] ?? '';
