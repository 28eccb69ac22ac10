export const DEFAULT_KEEP_FIRST_N_CHARS = 8;

export function truncate(text: string | null | undefined, length: number, suffix?: string) {
  if (!text) return '';
  return text.length <= length ? text : text.slice(0, length) + (suffix || '...');
}

/** Hides all but the beginning of personal data, so that it can be logged. */
export const mask = (text: string | null | undefined, keep = DEFAULT_KEEP_FIRST_N_CHARS) =>
  text && keep !== 0 ? text.slice(0, keep) + text.slice(keep).replace(/[a-z0-9]/gi, '*') : '';

export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

export const capitalizeWords = (text: string) => text.toLowerCase().split(' ').map(capitalize).join(' ');

/** A name as searches compare it: "chloe" finds "Chloé", too. */
export const toSearchText = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/** Words that no line break comes between. */
export const keepTogether = (text: string) => text.replaceAll(' ', '\u00a0');

const RUN = String.raw`[^\s<>()[\]\\.,;:@"]+`;
const LOCAL_PART = String.raw`(?:${RUN}(?:\.${RUN})*|".+")`;
const DOMAIN = String.raw`(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z0-9-]+\.)+[a-z]{2,})`;
const STRICT_EMAIL = new RegExp(`^${LOCAL_PART}@${DOMAIN}$`, 'i');

export const isStrictlyValidEmail = (text: string) => STRICT_EMAIL.test(text.trim());
