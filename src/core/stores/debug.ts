import { createMMKV } from 'react-native-mmkv';
import { buildConfig } from '../buildConfig';

/** Exists in beta builds only. */
export const debugMMKV = buildConfig.isBeta ? createMMKV({ id: 'debug' }) : null;

const PIN_MODE = 'remoteConfigPinMode';
const PIN_MODES = ['defaults', 'defaults_only'] as const;
/** "defaults" keeps overridden defaults at the next start, "defaults_only" fetches nothing either. */
type RemoteConfigPinMode = (typeof PIN_MODES)[number];

export const debug = {
  getRemoteConfigPinMode(): RemoteConfigPinMode | null {
    const stored = debugMMKV?.getString(PIN_MODE);
    return PIN_MODES.find((mode) => mode === stored) ?? null;
  },
  setRemoteConfigPinMode(mode: RemoteConfigPinMode) {
    debugMMKV?.set(PIN_MODE, mode);
  },
  clearRemoteConfigPinMode() {
    debugMMKV?.remove(PIN_MODE);
  },
};
