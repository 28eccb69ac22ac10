/*
 * Supplies the Vietnamese texts; a key without one is shown in English.
 */
import type { Translation } from './textTypes';

export const vi: Translation = {
  delete_caps: 'DELETE',
};
