import Constants from 'expo-constants';
import { phone } from './phone';

export const versionName = Constants.expoConfig?.version ?? '';
export const buildNumber = String(Constants.expoConfig?.android?.versionCode ?? '');
export const { osVersion } = phone;

export const getMaker = () => phone.maker;
export const getModel = () => phone.model;
/** The Android API level, or null where there is none. */
export const getApiLevel = (): number | null => phone.apiLevel;
