/*
 * Supplies the Spanish texts; a key without one is shown in English.
 */
import type { Translation } from './textTypes';

export const es: Translation = {
  delete_caps: 'ELIMINAR',
};
