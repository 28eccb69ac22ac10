import { androidCdnBaseUrl, androidCdnEnabled, androidVideoCdnEnabled } from './remoteValues';

const STORAGE_PREFIXES = [
  'https://firebasestorage.googleapis.com/',
  'https://firebasestorage.googleapis.com:443/',
];

function replaceBase(url: string) {
  const base = androidCdnBaseUrl();
  const prefix = STORAGE_PREFIXES.find((candidate) => url.startsWith(candidate));
  if (!base.endsWith('/') || !prefix || url === prefix) return url;
  return base + url.slice(prefix.length);
}

/** The address from which to show a stored photo. */
export const getCdnDownloadUrl = (url: string) => (androidCdnEnabled() ? replaceBase(url) : url);

/** The address from which to play a stored video. */
export const getVideoCdnDownloadUrl = (url: string) => (androidVideoCdnEnabled() ? replaceBase(url) : url);
