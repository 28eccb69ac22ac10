import { fromJson } from '../../../../backend/documents/json';
import type { DocumentText } from '../../../../backend/documents/protocol';
import type { DocumentData } from '../../../../backend/documents/query';

/** A document with its data as JSON text as well, by which equal documents are told. */
export interface LocalDocument extends DocumentText {
  data: DocumentData;
}

export const toLocalDocument = ({ id, text }: DocumentText): LocalDocument => ({
  id,
  text,
  data: fromJson(text) as DocumentData,
});
