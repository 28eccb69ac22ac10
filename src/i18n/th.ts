/*
 * Supplies the Thai texts; a key without one is shown in English.
 */
import type { Translation } from './textTypes';

export const th: Translation = {
  delete_caps: 'ลบ',
};
