/*
 * Supplies the Indonesian texts, which are looked up under the code "in".
 */
import type { Translation } from './textTypes';

export const indonesian: Translation = {
  delete_caps: 'HAPUS',
};
