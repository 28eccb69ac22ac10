import type { Translation } from './textTypes';

/** The languages beside English by code. Each is fetched only by those who read it. */
export const translations: Partial<Record<string, () => Promise<Translation>>> = {
  es: async () => (await import('./es')).es,
  fr: async () => (await import('./fr')).fr,
  in: async () => (await import('./in')).indonesian,
  pt: async () => (await import('./pt')).pt,
  th: async () => (await import('./th')).th,
  vi: async () => (await import('./vi')).vi,
  ko: async () => (await import('./ko')).ko,
};
