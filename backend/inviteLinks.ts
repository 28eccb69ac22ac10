import type { DocumentStore } from './documents/store';
import { privateRecords } from './privateRecords';

export interface ShortLink {
  link: string;
  /** Otherwise a browser shows the two texts first. */
  opensAtOnce: boolean;
  title: string;
  description: string;
}

/** Whose invite links carry a token. */
export const inviteTokens = (documents: DocumentStore) =>
  privateRecords<{ uid: string }>(documents, 'inviteTokens');

export const shortLinks = (documents: DocumentStore) => privateRecords<ShortLink>(documents, 'shortLinks');
