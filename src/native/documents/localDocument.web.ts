import { fromJson } from '../../../backend/documents/json';
import type { DocumentData } from '../../../backend/documents/query';
import type { DocumentText } from '../../../backend/documents/socket';

/** A document with its data as JSON text as well, by which equal documents are told. */
export interface LocalDocument extends DocumentText {
  data: DocumentData;
}

export const toLocalDocument = ({ id, text }: DocumentText): LocalDocument => ({
  id,
  text,
  data: fromJson(text) as DocumentData,
});
