import { notePhoneAction } from './browser/phoneActions';

/** Leaves the app for the launcher's home screen. */
export const goToAndroidHomeScreen = async () => notePhoneAction('goToAndroidHomeScreen');

/** Opens the system's page of this app's settings; resolves when the user is back. */
export const goToAppSettings = async () => notePhoneAction('goToAppSettings');
