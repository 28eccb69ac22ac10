/*
 * Supplies the Portuguese texts, imported on demand through the `translations` table.
 */
import type { Translation } from './textTypes';

export const pt: Translation = {
  delete_caps: 'EXCLUIR',
};
