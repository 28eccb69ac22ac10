import { ownModule } from './ownModule';

interface SharedStorage {
  get(key: string, fallback: string): Promise<string>;
  set(key: string, value: string): Promise<void>;
  clear(key: string): Promise<void>;
  getBoolean(key: string, fallback: boolean): Promise<boolean>;
  setBoolean(key: string, value: boolean): Promise<void>;
}

const module = ownModule<SharedStorage>('SharedStorage');

/** What the home-screen widget reads. */
export const sharedStorage: SharedStorage = {
  get: async (key, fallback) => module?.get?.(key, fallback) ?? fallback,
  set: async (key, value) => module?.set?.(key, value),
  clear: async (key) => module?.clear?.(key),
  getBoolean: async (key, fallback) => module?.getBoolean?.(key, fallback) ?? fallback,
  setBoolean: async (key, value) => module?.setBoolean?.(key, value),
};
