/*
 * Supplies the Korean texts; a key without one stays English.
 */
import type { Translation } from './textTypes';

export const ko: Translation = {
  delete_caps: '삭제',
};
