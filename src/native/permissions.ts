/*
 * Reads and requests the phone's permissions through the library responsible for each, and gives
 * the answers one common shape. A table maps a permission's name to its reading and its asking
 * function; notifications and photos go directly to Android. Requests are wrapped in
 * `opensScreen`, because the system's question takes people out of the app for a moment, while
 * plain reads are not.
 */
import {
  getPermissionsAsync as getContacts,
  requestPermissionsAsync as requestContacts,
} from 'expo-contacts/legacy';
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { type PermissionStatus as AndroidAnswer, type Permission, PermissionsAndroid } from 'react-native';
import { VisionCamera } from 'react-native-vision-camera';
import type { PermissionName, PermissionState, PhotoPermission } from './deviceTypes';
import { opensScreen } from './ownScreens';

export type { PermissionName, PermissionState, PhotoPermission } from './deviceTypes';

const NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS' satisfies Permission;

/**
 * Knows only granted and denied: notifications that were never asked for also read as denied, not
 * as undetermined.
 */
const toState = (granted: boolean, canAskAgain = true): PermissionState => ({
  status: granted ? 'granted' : 'denied',
  granted,
  canAskAgain,
});

const PERMISSIONS: Record<
  PermissionName,
  { get: () => Promise<PermissionState>; request: () => Promise<PermissionState> }
> = {
  camera: { get: getCameraPermissionsAsync, request: requestCameraPermissionsAsync },
  contacts: { get: getContacts, request: requestContacts },
  location: { get: getForegroundPermissionsAsync, request: requestForegroundPermissionsAsync },
  notifications: {
    // The check yields just a boolean, so a read reports `canAskAgain` as true even after a final
    // refusal. Only the answer to a request can tell.
    get: async () => toState(await PermissionsAndroid.check(NOTIFICATIONS)),
    request: async () => {
      const answer = await PermissionsAndroid.request(NOTIFICATIONS);
      // `denied` gives `canAskAgain` true, `never_ask_again` gives false, and both have the status
      // denied.
      return toState(answer === 'granted', answer !== 'never_ask_again');
    },
  },
};

/** Reads a permission without asking the user. */
export const getPermission = (name: PermissionName) => PERMISSIONS[name].get();

/** Known at once, so that the first drawing can show the camera. */
export const isCameraGranted = () => VisionCamera.cameraPermissionStatus === 'authorized';

/** Asks the user, if the system still lets the app ask. */
export const requestPermission = opensScreen((name: PermissionName) => PERMISSIONS[name].request());

export const hasPhotoPermission = (name: PhotoPermission) =>
  PermissionsAndroid.check(`android.permission.${name}`);

/** Asks for several at once; the answers are in the order of the names. */
export const requestPhotoPermissions = opensScreen(
  async (names: PhotoPermission[]): Promise<AndroidAnswer[]> => {
    const permissions = names.map((name): Permission => `android.permission.${name}`);
    const answers = await PermissionsAndroid.requestMultiple(permissions);
    // Android's answers come as an object keyed by permission, so they are looked up by the full
    // names to restore the order of the request.
    return permissions.map((permission) => answers[permission]);
  },
);
