import type { CaptionData } from '../momentOverlay';

export interface LinkCaptionData {
  linkName: string;
  /** Null when the address is none that a browser should open. */
  url: string | null;
}

/** Null for a link without a name. */
export function captionDataToLinkCaptionData({ text, payload }: CaptionData): LinkCaptionData | null {
  if (!text) return null;
  const url = payload?.url;
  return { linkName: text, url: typeof url === 'string' && isOpenableUrl(url) ? url : null };
}

const isOpenableUrl = (text: string) =>
  URL.canParse(text) && ['http:', 'https:'].includes(new URL(text).protocol);
