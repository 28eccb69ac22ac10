/*
 * Supplies the French texts, loaded only when French is the language.
 */
import type { Translation } from './textTypes';

export const fr: Translation = {
  delete_caps: 'SUPPRIMER',
};
