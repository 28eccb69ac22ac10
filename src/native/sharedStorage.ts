import { createMMKV } from 'react-native-mmkv';
import { ownModule } from './ownModule';

interface SharedStorage {
  get(key: string, fallback: string): Promise<string>;
  set(key: string, value: string): Promise<void>;
  clear(key: string): Promise<void>;
  getBoolean(key: string, fallback: boolean): Promise<boolean>;
  setBoolean(key: string, value: boolean): Promise<void>;
}

const module = ownModule<SharedStorage>('SharedStorage') as SharedStorage | null;

export const hasWidget = module !== null;

/** What the home-screen widget reads. The app itself needs it as well, so a build without the widget keeps its own. */
export const sharedStorage: SharedStorage = module ?? createOwnStorage();

function createOwnStorage(): SharedStorage {
  const store = createMMKV({ id: 'sharedStorage' });
  return {
    get: async (key, fallback) => store.getString(key) ?? fallback,
    set: async (key, value) => store.set(key, value),
    clear: async (key) => void store.remove(key),
    getBoolean: async (key, fallback) => store.getBoolean(key) ?? fallback,
    setBoolean: async (key, value) => store.set(key, value),
  };
}
